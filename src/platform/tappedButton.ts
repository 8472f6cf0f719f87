/** The button that was just tapped. Call this before any `await`. Tabs are ignored, because their lists show a loading icon. */
export function tappedButton() {
  const { target, submitter = target } = (window.event ?? {}) as Partial<SubmitEvent>
  return submitter instanceof Element ? submitter.closest('button:not([role=tab]), a, .van-cell--clickable') : null
}

/** Makes the tapped button pulse until the returned function is called. */
export function markTappedButton() {
  const button = tappedButton()
  if (!button || button.hasAttribute('data-busy'))
    return () => {}
  button.setAttribute('data-busy', '')
  return () => button.removeAttribute('data-busy')
}
