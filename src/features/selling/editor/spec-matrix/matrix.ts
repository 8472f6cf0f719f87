export interface SpecName { specName: string, child: { specItem: string }[] }

/** One row for each combination of spec values. */
export interface Matrix<Row> {
  names: SpecName[]
  rows: Row[]
  /** Only the first row can be edited. When it is complete, its values are copied to the others. */
  isNew: boolean
}

/** Spec names and values, each joined by ",", and pairs such as "颜色:红,尺寸:大". */
export interface Combination { name: string, val: string, properties: string }

/** The last spec changes fastest. */
export function combinations(names: SpecName[]): Combination[] {
  let rows: { specName: string, specItem: string }[][] = [[]]
  for (const { specName, child } of names)
    rows = rows.flatMap(row => child.map(({ specItem }) => [...row, { specName, specItem }]))
  return rows.map(row => ({
    name: row.map(({ specName }) => specName).join(','),
    val: row.map(({ specItem }) => specItem).join(','),
    properties: row.map(({ specName, specItem }) => `${specName}:${specItem}`).join(','),
  }))
}

const MAX_ROWS = 1000

const findDuplicates = (texts: string[]) => texts.filter((text, index) => texts.indexOf(text) < index)

/** Returns the first error that prevents building a matrix. */
export function validate(names: SpecName[]): { title?: string, content: string } | undefined {
  const specNames = names.map(({ specName }) => specName)
  if (specNames.includes(''))
    return { content: '规格名有空值，无法保存' }
  const duplicates = findDuplicates(specNames)
  if (duplicates.length)
    return { content: `${duplicates.length}个规格名重复【${duplicates.join('，')}】` }
  for (const { specName, child } of names) {
    const values = child.map(({ specItem }) => specItem)
    if (values.includes(''))
      return { title: specName, content: '规格值有空值，无法保存' }
    const duplicates = findDuplicates(values)
    if (duplicates.length)
      return { content: `${specName}：${duplicates.length}个规格值重复【${duplicates.join('，')}】` }
  }
  const count = names.reduce((count, { child }) => count * child.length, 1)
  if (count > MAX_ROWS)
    return { content: `规格组合共${count}个，最多${MAX_ROWS}个，请减少规格或规格值` }
}
