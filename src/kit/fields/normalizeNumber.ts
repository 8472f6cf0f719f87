/** The number in a text as a field takes it, also pasted as "￥1,280.00" or typed with the wide signs of a Chinese keyboard. */
export function normalizeNumber(text: string) {
  return text.normalize('NFKC').replaceAll('。', '.').replace(/(?<=\d)(?:,(?=\d{3})|[a-z\s](?=\d))/gi, '').replace(/^[^\d.-]+/, '')
}
