/** Scrolls a row sideways until the item is in the middle. The row needs a CSS `position`, because `offsetLeft` is relative to it. */
export function scrollToMiddle(row: HTMLElement, { offsetLeft, offsetWidth }: HTMLElement, behavior: ScrollBehavior = 'smooth') {
  const maxLeft = row.scrollWidth - row.clientWidth
  const left = Math.min(Math.max(offsetLeft - (row.clientWidth - offsetWidth) / 2, 0), maxLeft)
  if (Math.abs(left - row.scrollLeft) < 1)
    return
  row.scrollTo({ left, behavior })
}
