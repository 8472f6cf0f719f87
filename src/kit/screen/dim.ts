import type { Directive } from 'vue'

const dims = new WeakMap<Element, Animation>()

function ignore(event: Event) {
  event.stopPropagation()
  event.preventDefault()
}

/** Dims what has just changed or moved under the finger. It takes no taps until the user has had time to see it, in ms. */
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
 * Dims an element for a moment whenever the value changes: `v-dim="index"` for a row that moves, `v-dim="names"` for
 * buttons that change. With `.short` in a form, where users delete several things in a row and nothing counts until it is saved.
 */
export const vDim: Directive<Element, unknown, 'short'> = {
  updated(element, { value, oldValue, modifiers }) {
    if (value !== oldValue)
      dim(element, modifiers.short ? 250 : undefined)
  },
}
