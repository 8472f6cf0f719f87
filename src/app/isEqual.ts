/** Form fields turn numbers into text, so 5 and "5" count as equal. */
const toText = (value: unknown) => typeof value === 'object' ? JSON.stringify(value, (_, part) => typeof part === 'number' ? `${part}` : part) : `${value}`

/** Compares two records or two fields. */
export const isEqual = (one: unknown, other: unknown) => toText(one) === toText(other)
