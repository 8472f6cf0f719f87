const two = (value: number) => `${value}`.padStart(2, '0')

/** Every part of an instant that a screen may show, in local time. */
export function timeParts(time: Date) {
  const [Y, M, D] = [`${time.getFullYear()}`, two(time.getMonth() + 1), two(time.getDate())]
  const [H, I, S] = [two(time.getHours()), two(time.getMinutes()), two(time.getSeconds())]
  const hour = time.getHours()
  const YMD = `${Y}-${M}-${D}`
  return {
    Y,
    M,
    D,
    H,
    I,
    S,
    W: '日一二三四五六'[time.getDay()],
    HT: hour < 12 ? '上午' : hour < 18 ? '下午' : '晚上',
    /** Monday 1 to Sunday 7. */
    W_NUM: time.getDay() || 7,
    timestamp: time.getTime(),
    YMD,
    MD: `${M}-${D}`,
    YMDHIS: `${YMD} ${H}:${I}:${S}`,
    YMDHI: `${YMD} ${H}:${I}`,
    HI: `${H}:${I}`,
    HIS: `${H}:${I}:${S}`,
  }
}

/** "2024-03-05", with or without a time, as local time; read as such also by browsers that are strict about dashes. */
export const parseLocal = (text: string) => new Date(text.replaceAll('-', '/'))

/** The instant a server means: ten digits are seconds, other numbers milliseconds. Undefined where it names none. */
export function parseTime(value: unknown) {
  const text = `${value ?? ''}`
  const number = Number(text)
  const time = Number.isNaN(number) ? parseLocal(text) : new Date(text.length === 10 ? number * 1000 : number)
  return time.getTime() ? time : undefined
}

/** A part of a time, such as "YMDHI"; blank where there is no time. */
export function formatTime(value: unknown, part: keyof ReturnType<typeof timeParts> = 'YMDHIS') {
  const time = parseTime(value)
  return time ? `${timeParts(time)[part]}` : ''
}
