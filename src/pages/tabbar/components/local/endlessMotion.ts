import type { Ref } from 'vue'
import { watch } from 'vue'

interface Point { x: number, y: number }

interface Options {
  /** One lap, whose end looks like its beginning. */
  frames: Keyframe[]
  /** How long it takes, in ms. */
  lap: (element: HTMLElement) => number
  /** By which part of a lap a finger moves it that went from one point to another. */
  between: (element: HTMLElement, from: Point, to: Point) => number
}

/** Farther than a finger trembles, in pixels. */
const DRAG = 6

/**
 * Moves an element by itself, lap after lap, and lets a finger take hold of it. The browser plays it apart
 * from the app's own work, and not at all out of sight.
 */
export function useEndlessMotion(element: Readonly<Ref<HTMLElement | null>>, { frames, lap, between }: Options) {
  let motion: Animation | undefined
  let held: Point & { laps: number } | undefined
  const length = () => Number(motion?.effect?.getTiming().duration)

  /** Where it stands within its lap, from 0 to 1. */
  const place = () => (Number(motion?.currentTime ?? 0) / length()) % 1
  function moveTo(laps: number) {
    if (motion)
      motion.currentTime = (laps % 1 + 1) % 1 * length()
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

  function releaseReply() {
    held = undefined
    run()
  }

  return {
    place,
    moveTo,
    stop,
    run,
    /** For `v-on` of the area that takes the finger. */
    finger: {
      pointerdown({ x, y }: PointerEvent) {
        held = { x, y, laps: place() }
        stop()
      },
      pointermove(event: PointerEvent) {
        if (!held || !element.value || Math.hypot(event.x - held.x, event.y - held.y) < DRAG)
          return
        // From here on it is no tap on anything.
        const area = event.currentTarget as HTMLElement
        area.setPointerCapture(event.pointerId)
        moveTo(held.laps + between(element.value, held, event))
      },
      pointerup: releaseReply,
      pointercancel: releaseReply,
    },
  }
}
