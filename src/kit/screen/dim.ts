import type { Directive } from 'vue'

const dims = new WeakMap<Element, Animation>()

function ignore(event: Event) {
  event.stopPropagation()
  event.preventDefault()
}

/** Dims an element that has just changed or moved, and ignores taps on it for this time in ms. Otherwise, a tap that was meant for something else could hit it. */
export function dim(element: Element, time = 500) {
  dims.get(element)?.cancel()
  element.setAttribute('aria-disabled', 'true')
  element.setAttribute('data-dim', '')
  element.addEventListener('click', ignore, true)
  const animation = element.animate(null, time)
  animation.onfinish = () => {
    element.removeAttribute('aria-disabled')
    element.removeAttribute('data-dim')
    element.removeEventListener('click', ignore, true)
  }
  dims.set(element, animation)
}

/**
 * Dims an element when the value changes: `v-dim="index"` for a row that moves, `v-dim="names"` for buttons that change.
 * Use `v-dim.short` in forms where users delete several pictures or times in a row and can still leave without saving,
 * but not for rows with typed text.
 */
export const vDim: Directive<Element, unknown, 'short'> = {
  created(element, { modifiers }) {
    if (modifiers.short)
      element.setAttribute('data-short', '')
  },
  updated(element, { value, oldValue, modifiers }) {
    if (value !== oldValue)
      dim(element, modifiers.short ? 250 : undefined)
  },
}
