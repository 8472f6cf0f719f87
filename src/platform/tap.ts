let isWithinTap = false
if (import.meta.env.DEV) {
  addEventListener('click', () => {
    isWithinTap = true
    setTimeout(() => isWithinTap = false)
  }, true)
}

/**
 * Call it before anything that Safari allows only within a tap. Safari refuses it without an error after an `await` on
 * a request, a permission, a picture or a timer. In development and tests this throws in every browser.
 */
export function requireTap(action: string) {
  if (import.meta.env.DEV && !isWithinTap)
    throw new Error(`${action} only works within a tap: wait for other things before the tap or afterwards.`)
}
