/**
 * Tells whether the user has typed text that is still on the screen. `watchTyping` collects fields
 * from input events, and `hasTypedText` drops the closed ones before it looks at the rest.
 */
const fields = new Set<HTMLInputElement | HTMLTextAreaElement>()
function isText(target: EventTarget | null): target is HTMLInputElement {
  return target instanceof Element && target.matches('textarea, input:not([type=search], [type=radio], [type=checkbox], [type=range], [type=file])')
}

/** Remembers the fields that the user types into. */
export function watchTyping() {
  const onInput = ({ target }: Event) => void (isText(target) && fields.add(target))
  document.addEventListener('input', onInput)
  return () => {
    document.removeEventListener('input', onInput)
    fields.clear()
  }
}

const isClosed = (field: Element) => !field.isConnected || !!field.closest('[class*="-leave-active"]')

/** Ignores search fields and screens that are closing. */
export function hasTypedText() {
  fields.forEach(field => isClosed(field) && fields.delete(field))
  // Reads the current values, so a field that was emptied again doesn't count.
  return [...fields].some(({ value }) => value)
}
