/*
 * Answers questions about cities and regions from one shared list. Cities are found by part of
 * their name or grouped by pinyin initial, and counties are picked from the cities' children.
 */
import { cities, regionTree } from '../books/regions'
import { get } from '../route'

/** The first character of each letter in pinyin order. */
const INITIALS = Object.entries({ A: '阿', B: '八', C: '嚓', D: '哒', E: '妸', F: '发', G: '旮', H: '哈', J: '讥', K: '咔', L: '垃', M: '妈', N: '拏', O: '噢', P: '妑', Q: '七', R: '呥', S: '仨', T: '他', W: '穵', X: '夕', Y: '丫', Z: '帀' })
/**
 * Takes the last letter whose first character doesn't sort after the name: 北京 comes after 八 (B)
 * but before 嚓 (C), so it gets B. The table must stay in pinyin order for this.
 */
const initial = (name: string) => INITIALS.findLast(([, first]) => name.localeCompare(first, 'zh-CN-u-co-pinyin') >= 0)?.[0] ?? 'A'

const row = ({ code, name }: { code: string, name: string }) => ({ id: Number(code), name })

export default [
  get('/app/sys/sysCity/selectByCity', ({ input }) => cities.filter(({ name }) => name.includes(input.extName)).map(row)),

  get('/app/sys/sysCity/selectByCityInitial', () => {
    // The set leaves one of each letter, and sorting fixes the order of the keys below. Letters
    // without a city don't appear.
    const letters = [...new Set(cities.map(({ name }) => initial(name)))].sort()
    return Object.fromEntries(letters.map(letter => [letter, cities.filter(({ name }) => initial(name) === letter).map(row)]))
  }),

  get('/app/sys/sysCity/selectByCityList', () => cities.flatMap(city => city.children!).filter(({ name }) => name.endsWith('县')).map(row)),

  get('/app/sys/sysCity/getCityCache', () => regionTree()),

  get('/app/sys/sysPlate/selectList', () => ['高原', '平原', '丘陵', '盆地', '山地', '草原', '海岛', '水乡', '绿洲'].map((name, index) => ({ id: index + 1, name }))),
]
