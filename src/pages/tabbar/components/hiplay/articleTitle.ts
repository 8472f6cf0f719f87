const LETTERS_IN_LINE = 11

/** Titles hold the line breaks and blanks of their editor; a card has two lines. */
export const plainTitle = (title?: string) => `${title ?? ''}`.replace(/\s/g, '')

/** What stands under a card's picture, in layout units. */
export const textHeight = (title?: string) => 92 + 40 * Math.min(Math.max(Math.ceil(plainTitle(title).length / LETTERS_IN_LINE), 1), 2)
