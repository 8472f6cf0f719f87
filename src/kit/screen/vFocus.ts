/** Focuses the field with `autofocus` in this element, or else the element itself. */
export const focusOn = (element: HTMLElement) => (element.querySelector<HTMLElement>('[autofocus]') ?? element).focus({ preventScroll: true })

/** `v-focus` focuses a field or a panel as soon as it is shown. */
export const vFocus = { mounted: focusOn }
