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

/** Whether something that somebody has typed still stands in its field; what was searched for doesn't count. */
export function holdsTyped() {
  fields.forEach(field => field.isConnected || fields.delete(field))
  return [...fields].some(({ value }) => value)
}
