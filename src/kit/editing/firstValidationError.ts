/** Why something can't be sent yet: the words for the first condition that isn't met, in the order in which a person is told. Blanks alone are no text. */
export function firstValidationError(conditions: [isMet: unknown, words: string][]) {
  return conditions.find(([isMet]) => typeof isMet === 'string' ? !isMet.trim() : !isMet)?.[1]
}
