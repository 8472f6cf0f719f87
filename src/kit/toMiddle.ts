/** Scrolls a row sideways until one of its items is in the middle. The row must be positioned. */
export function toMiddle(row: HTMLElement, { offsetLeft, offsetWidth }: HTMLElement, behavior: ScrollBehavior = 'smooth') {
  row.scrollTo({ left: offsetLeft - (row.clientWidth - offsetWidth) / 2, behavior })
}
