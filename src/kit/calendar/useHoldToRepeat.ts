import { onBeforeUnmount } from 'vue'

/** Before a resting finger goes on by itself, and from step to step then, in milliseconds. */
const REST = 400
const PACE = 90

/** For arrows: a tap is one step, and a finger that stays goes on. A year of birth is forty taps away. */
export function useHoldToRepeat(step: (by: number) => unknown) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let hasGone = false
  const stop = () => clearTimeout(timer)
  onBeforeUnmount(stop)

  return (by: number) => {
    function go() {
      hasGone = true
      step(by)
      timer = setTimeout(go, PACE)
    }
    return {
      pointerdown() {
        stop()
        hasGone = false
        timer = setTimeout(go, REST)
      },
      pointerup: stop,
      pointerleave: stop,
      pointercancel: stop,
      // Keys and screen readers only click.
      click() {
        if (!hasGone)
          step(by)
        hasGone = false
      },
      contextmenu: (event: Event) => event.preventDefault(),
    }
  }
}
