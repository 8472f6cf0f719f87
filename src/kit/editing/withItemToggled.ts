/** Returns a copy of the list with the item added, or removed if it was in the list. */
export const withItemToggled = <Item>(list: Item[], item: Item) => list.includes(item) ? list.filter(other => other !== item) : [...list, item]
