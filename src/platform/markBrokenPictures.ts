/** Marks every picture that can't be had, until it can: the styles put a quiet one in its place. */
export function markBrokenPictures() {
  const mark = ({ target, type }: Event) => void (target instanceof HTMLImageElement && target.toggleAttribute('data-broken', type === 'error'))
  // Neither event rises from the picture to the page.
  document.addEventListener('error', mark, true)
  document.addEventListener('load', mark, true)
  return () => {
    document.removeEventListener('error', mark, true)
    document.removeEventListener('load', mark, true)
  }
}
