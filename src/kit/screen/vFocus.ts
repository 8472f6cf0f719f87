/** The keyboard goes to the field in it that a person came for (`autofocus`), or else to the element itself. */
export const focusOn = (element: HTMLElement) => (element.querySelector<HTMLElement>('[autofocus]') ?? element).focus({ preventScroll: true })

/** `v-focus` on the field that a person came for, or what has opened over the screen: it has the keyboard as soon as it is there. */
export const vFocus = { mounted: focusOn }
