/** `v-focus` on the field that a person came for, or what has opened over the screen: it has the keyboard as soon as it is there. */
export const vFocus = { mounted: (element: HTMLElement) => element.focus({ preventScroll: true }) }
