/** A column of a table. A tap on a cell calls `onTap`, or shows the full text. */
export interface Column<Row> {
  name: string
  text: (row: Row) => string | undefined
  /** Needed if `text` is shortened. */
  fullText?: (row: Row) => string | undefined
  onTap?: (row: Row) => unknown
}

/** Shows a person's name and a time. */
export function personCell<Row>(name: string, personName: (row: Row) => string | undefined, time: (row: Row) => string | undefined, isShort = true): Column<Row> {
  const fullText = (row: Row) => personName(row) || time(row) ? `${personName(row) ?? ''}(${time(row) ?? ''})` : ''
  return { name, text: isShort ? row => `${personName(row) ?? ''}${time(row) ?? ''}` : fullText, fullText }
}
