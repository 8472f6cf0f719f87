/** `v-focus` on the field that a person came for, or the button that they will press: it has the keyboard as soon as it is there. */
export const vFocus = { mounted: (element: HTMLElement) => element.focus({ preventScroll: true }) }
