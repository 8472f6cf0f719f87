/**
 * Makes the tapped button pulse until the returned function is called. Call it within the tap, before any `await`.
 * A tab doesn't pulse: its list has a loading indicator.
 */
export function markTappedButton() {
  const { target, submitter = target } = (window.event ?? {}) as Partial<SubmitEvent>
  const button = submitter instanceof Element && submitter.closest('button:not([role=tab]), a, .van-cell--clickable')
  if (!button || button.hasAttribute('data-busy'))
    return () => {}
  button.setAttribute('data-busy', '')
  return () => button.removeAttribute('data-busy')
}
