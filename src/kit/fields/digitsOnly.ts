/** A phone number or a code as it is meant, though it was pasted with blanks, dashes or a country code. */
export const digitsOnly = (text: string, length: number) => text.normalize('NFKC').replace(/\D/g, '').replace(/^86(?=1\d{10}$)/, '').slice(0, length)

/** The same for a field that takes other texts too: they stay as they are. */
export const normalizeMobile = (text: string) => /^1\d{10}$/.test(digitsOnly(text, 12)) ? digitsOnly(text, 12) : text
