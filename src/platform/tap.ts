let isWithinTap = false
if (import.meta.env.DEV) {
  addEventListener('click', () => {
    isWithinTap = true
    setTimeout(() => isWithinTap = false)
  }, true)
}

/**
 * Call this before an action that Safari only allows within a tap. After an `await`, Safari ignores such an action
 * without an error. In development and tests, this function throws in every browser.
 */
export function requireTap(action: string) {
  if (import.meta.env.DEV && !isWithinTap)
    throw new Error(`${action} only works within a tap: wait for other things before the tap or afterwards.`)
}
