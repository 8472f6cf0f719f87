export interface SpecName { specName: string, child: { specItem: string }[] }

/** A thing for sale in every combination of one value of each spec. */
export interface Matrix<Row> {
  names: SpecName[]
  rows: Row[]
  /** As yet only the first row is filled in: once it is right, the others take what it holds. */
  isNew: boolean
}

/** The specs and their values, each joined by ",", and both together: "颜色:红,尺寸:大". */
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

/** Nobody fills in more. */
const MOST_ROWS = 1000

/** Every occurrence after the first. */
const repeated = (texts: string[]) => texts.filter((text, index) => texts.indexOf(text) < index)

/** Why no matrix can be built of these. */
export function validate(names: SpecName[]): { title?: string, content: string } | undefined {
  const specNames = names.map(({ specName }) => specName)
  if (specNames.includes(''))
    return { content: '规格名有空值，无法保存' }
  const twice = repeated(specNames)
  if (twice.length)
    return { content: `${twice.length}个规格名重复【${twice.join('，')}】` }
  for (const { specName, child } of names) {
    const values = child.map(({ specItem }) => specItem)
    if (values.includes(''))
      return { title: specName, content: '规格值有空值，无法保存' }
    const twice = repeated(values)
    if (twice.length)
      return { content: `${specName}：${twice.length}个规格值重复【${twice.join('，')}】` }
  }
  const count = names.reduce((count, { child }) => count * child.length, 1)
  if (count > MOST_ROWS)
    return { content: `规格组合共${count}个，最多${MOST_ROWS}个，请减少规格或规格值` }
}
