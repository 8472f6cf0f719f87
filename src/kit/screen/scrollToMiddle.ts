/** Scrolls a row sideways until one of its items is in the middle. The row must be positioned. */
export function scrollToMiddle(row: HTMLElement, { offsetLeft, offsetWidth }: HTMLElement, behavior: ScrollBehavior = 'smooth') {
  const room = row.scrollWidth - row.clientWidth
  const left = Math.min(Math.max(offsetLeft - (row.clientWidth - offsetWidth) / 2, 0), room)
  if (Math.abs(left - row.scrollLeft) < 1)
    return
  row.scrollTo({ left, behavior })
}
