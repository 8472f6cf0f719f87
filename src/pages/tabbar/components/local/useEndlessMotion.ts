import type { Ref } from 'vue'
import { watch } from 'vue'

interface Point { x: number, y: number }

interface Options {
  /** One lap. Its last frame must look like its first. */
  frames: Keyframe[]
  /** The duration of a lap, in ms. */
  lap: (element: HTMLElement) => number
  /** Converts a finger movement to a fraction of a lap. */
  lapsMoved: (element: HTMLElement, from: Point, to: Point) => number
}

/** Shorter movements count as a tap, in pixels. */
const MIN_DRAG = 6

/** Moves an element in an endless loop that the user can drag. The Web Animations API keeps it smooth while the app is busy. */
export function useEndlessMotion(element: Readonly<Ref<HTMLElement | null>>, { frames, lap, lapsMoved }: Options) {
  let motion: Animation | undefined
  let drag: Point & { laps: number } | undefined
  const lapDuration = () => Number(motion?.effect?.getTiming().duration)

  /** The position within the lap, from 0 to 1. */
  const place = () => (Number(motion?.currentTime ?? 0) / lapDuration()) % 1
  function moveTo(laps: number) {
    if (motion)
      motion.currentTime = (laps % 1 + 1) % 1 * lapDuration()
  }

  const stop = () => motion?.pause()
  function run() {
    if (!matchMedia('(prefers-reduced-motion: reduce)').matches)
      motion?.play()
  }

  watch(element, (now) => {
    motion?.cancel()
    motion = now?.animate(frames, { duration: lap(now), iterations: Infinity })
    stop()
    run()
  }, { immediate: true, flush: 'post' })

  function release() {
    drag = undefined
    run()
  }

  return {
    place,
    moveTo,
    stop,
    run,
    /** Bind with `v-on` to the area that can be dragged. */
    finger: {
      pointerdown({ x, y }: PointerEvent) {
        drag = { x, y, laps: place() }
        stop()
      },
      pointermove(event: PointerEvent) {
        if (!drag || !element.value || Math.hypot(event.x - drag.x, event.y - drag.y) < MIN_DRAG)
          return
        // The captured pointer no longer taps the items below.
        const area = event.currentTarget as HTMLElement
        area.setPointerCapture(event.pointerId)
        moveTo(drag.laps + lapsMoved(element.value, drag, event))
      },
      pointerup: release,
      pointercancel: release,
    },
  }
}
