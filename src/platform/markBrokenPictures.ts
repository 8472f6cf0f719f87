/** Marks pictures that fail to load. The style sheet shows a placeholder for them. */
export function markBrokenPictures() {
  const mark = ({ target, type }: Event) => void (target instanceof HTMLImageElement && target.toggleAttribute('data-broken', type === 'error'))
  // These events don't bubble, so the listeners use the capture phase.
  document.addEventListener('error', mark, true)
  document.addEventListener('load', mark, true)
  return () => {
    document.removeEventListener('error', mark, true)
    document.removeEventListener('load', mark, true)
  }
}
