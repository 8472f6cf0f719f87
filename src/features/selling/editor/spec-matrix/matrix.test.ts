/*
 * Checks the order and the joined texts of the rows built from spec names, and which error is
 * reported first when names or values can't form a matrix.
 */
import { expect, it } from 'vitest'
import { combinations, validate } from './matrix'

const spec = (specName: string, ...values: string[]) => ({ specName, child: values.map(specItem => ({ specItem })) })

it('combines all spec values and changes the last spec fastest', () => {
  const rows = combinations([spec('颜色', '白', '蓝'), spec('尺寸', '大', '小')])
  expect(rows.map(({ properties }) => properties)).toEqual(['颜色:白,尺寸:大', '颜色:白,尺寸:小', '颜色:蓝,尺寸:大', '颜色:蓝,尺寸:小'])
  expect(rows[2]).toMatchObject({ name: '颜色,尺寸', val: '蓝,大' })
})

it('refuses empty and duplicate names and values', () => {
  expect(validate([spec('A', '1'), spec('', '1')])).toEqual({ content: '规格名有空值，无法保存' })
  // Names are checked before values, so the empty value isn't reported. Each repetition after the
  // first counts, which makes two for three A's.
  expect(validate([spec('A', ''), spec('A', '1'), spec('A', '1')])).toEqual({ content: '2个规格名重复【A，A】' })
  expect(validate([spec('A', '1'), spec('B', '1', '')])).toEqual({ title: 'B', content: '规格值有空值，无法保存' })
  expect(validate([spec('A', '1', '2', '1')])).toEqual({ content: 'A：1个规格值重复【1】' })
  expect(validate([spec('A', '1'), spec('B', '1')])).toBeUndefined()
  const ten = [...'0123456789']
  // Three specs of ten values make 1000 rows, exactly the maximum; a fourth makes 10000.
  expect(validate('ABC'.split('').map(name => spec(name, ...ten)))).toBeUndefined()
  expect(validate('ABCD'.split('').map(name => spec(name, ...ten)))?.content).toContain('10000')
})
