/** Cleans numbers that were pasted ("￥1,280.00") or typed with full-width characters ("１２。５"). */
export function normalizeNumber(text: string) {
  return text.normalize('NFKC').replaceAll('。', '.').replace(/(?<=\d)(?:,(?=\d{3})|[a-z\s](?=\d))/gi, '').replace(/^[^\d.-]+/, '')
}
