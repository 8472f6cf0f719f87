/** A field makes text of a number that it has only shown. */
const textOf = (value: unknown) => typeof value === 'object' ? JSON.stringify(value) : `${value}`

/** Whether two records, or two fields of them, hold the same. */
export const isEqual = (one: unknown, other: unknown) => textOf(one) === textOf(other)
