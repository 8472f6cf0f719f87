/** Why something can't be sent yet: the words for the first condition that isn't met, in the order in which a person is told. */
export const firstUnmet = (conditions: [isMet: unknown, words: string][]) => conditions.find(([isMet]) => !isMet)?.[1]
