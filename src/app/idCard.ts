const PROVINCE = '1[1-5]|2[1-3]|3[1-7]|4[1-6]|5[0-4]|6[1-5]|71|8[12]'
const ID_CARD = new RegExp(`^(?:${PROVINCE})\\d{4}(?:19|2\\d)\\d{2}(?:0[1-9]|1[0-2])(?:0[1-9]|[12]\\d|3[01])\\d{3}[\\dX]$`, 'i')

/** Checks the format of a mainland ID number. The server checks the person. */
export const isIdCard = (text: string) => ID_CARD.test(text)

/** Removes spaces and full-width characters from a pasted ID number. */
export const normalizeIdCard = (text: string) => text.normalize('NFKC').replace(/\s/g, '').slice(0, 18)
