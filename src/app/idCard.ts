const PROVINCE = '1[1-5]|2[1-3]|3[1-7]|4[1-6]|5[0-4]|6[1-5]|71|8[12]'
const ID_CARD = new RegExp(`^(?:${PROVINCE})\\d{4}(?:19|2\\d)\\d{2}(?:0[1-9]|1[0-2])(?:0[1-9]|[12]\\d|3[01])\\d{3}[\\dX]$`, 'i')

/** Whether a text has the shape of a mainland resident's ID number. Who it belongs to, only the server can tell. */
export const isIdCard = (text: string) => ID_CARD.test(text)

/** An ID number as it is meant, though it was copied out of a message with blanks in it. */
export const normalizeIdCard = (text: string) => text.normalize('NFKC').replace(/\s/g, '').slice(0, 18)
