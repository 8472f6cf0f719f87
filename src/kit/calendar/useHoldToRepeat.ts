import { onBeforeUnmount } from 'vue'

// In milliseconds.
const REPEAT_DELAY = 400
const REPEAT_INTERVAL = 90

/** Event handlers for an arrow button: a tap makes one step, and holding the button repeats it. */
export function useHoldToRepeat(step: (offset: number) => unknown) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let hasRepeated = false
  const stop = () => clearTimeout(timer)
  onBeforeUnmount(stop)

  return (offset: number) => {
    function repeat() {
      hasRepeated = true
      step(offset)
      timer = setTimeout(repeat, REPEAT_INTERVAL)
    }
    return {
      pointerdown() {
        stop()
        hasRepeated = false
        timer = setTimeout(repeat, REPEAT_DELAY)
      },
      pointerup: stop,
      pointerleave: stop,
      pointercancel: stop,
      // Keyboards and screen readers send only this event.
      click() {
        if (!hasRepeated)
          step(offset)
        hasRepeated = false
      },
      contextmenu: (event: Event) => event.preventDefault(),
    }
  }
}
