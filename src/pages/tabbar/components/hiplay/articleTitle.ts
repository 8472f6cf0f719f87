const LETTERS_IN_LINE = 11

/** Removes the line breaks and spaces that the article editor stores in titles. */
export const plainTitle = (title?: string) => `${title ?? ''}`.replace(/\s/g, '')

/** The height of the text under a card's picture, in layout units. Titles take one or two lines. */
export const textHeight = (title?: string) => 92 + 40 * Math.min(Math.max(Math.ceil(plainTitle(title).length / LETTERS_IN_LINE), 1), 2)
