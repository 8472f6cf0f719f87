/** The list with the thing added to it, or without it where it was there. */
export const withItemToggled = <Thing>(list: Thing[], thing: Thing) => list.includes(thing) ? list.filter(other => other !== thing) : [...list, thing]
