/** The `maxlength` of a field whose stored text may exceed the limit. Such a text isn't cut, but it can't grow. */
export const maxLengthFor = (limit: number, text: string) => Math.max(limit, [...text].length)
