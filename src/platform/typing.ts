const fields = new Set<HTMLInputElement | HTMLTextAreaElement>()
function isText(target: EventTarget | null): target is HTMLInputElement {
  return target instanceof Element && target.matches('textarea, input:not([type=search], [type=radio], [type=checkbox], [type=range], [type=file])')
}

/** Watches what people type into the page's fields. */
export function watchTyping() {
  const typed = ({ target }: Event) => void (isText(target) && fields.add(target))
  document.addEventListener('input', typed)
  return () => {
    document.removeEventListener('input', typed)
    fields.clear()
  }
}

const isClosed = (field: Element) => !field.isConnected || !!field.closest('[class*="-leave-active"]')

/** Whether a field still holds typed text. Search text doesn't count, nor does a screen that is sliding out. */
export function hasTypedText() {
  fields.forEach(field => isClosed(field) && fields.delete(field))
  return [...fields].some(({ value }) => value)
}
