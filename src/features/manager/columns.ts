/** A column of a manager's table. A tap on a cell shows its whole text, or does what the column is there for. */
export interface Column<Row> {
  name: string
  text: (row: Row) => string | undefined
  /** Where the cell shows less. */
  whole?: (row: Row) => string | undefined
  act?: (row: Row) => unknown
}

/** Who, and when. */
export function personCell<Row>(name: string, who: (row: Row) => string | undefined, when: (row: Row) => string | undefined, isShort = true): Column<Row> {
  const whole = (row: Row) => who(row) || when(row) ? `${who(row) ?? ''}(${when(row) ?? ''})` : ''
  return { name, text: isShort ? row => `${who(row) ?? ''}${when(row) ?? ''}` : whole, whole }
}
