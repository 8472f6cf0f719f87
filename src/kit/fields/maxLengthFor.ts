/**
 * The `maxlength` of a field that may begin with a longer text: that stays whole until somebody changes it, and can
 * only become shorter.
 */
export const maxLengthFor = (limit: number, text: string) => Math.max(limit, [...text].length)
