/** Also removes the country code 86 of a mobile number. */
export const digitsOnly = (text: string, length: number) => text.normalize('NFKC').replace(/\D/g, '').replace(/^86(?=1\d{10}$)/, '').slice(0, length)

/** Removes spaces, dashes and the country code from a mobile number. Other texts stay unchanged. */
export const normalizeMobile = (text: string) => /^1\d{10}$/.test(digitsOnly(text, 12)) ? digitsOnly(text, 12) : text
