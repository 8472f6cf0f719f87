/** A phone number or a code as it is meant, though it was pasted with blanks, dashes or a country code. */
export const digits = (text: string, length: number) => text.normalize('NFKC').replace(/\D/g, '').replace(/^86(?=1\d{10}$)/, '').slice(0, length)
