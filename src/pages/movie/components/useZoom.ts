import type { Ref } from 'vue'
import { computed, nextTick, ref } from 'vue'
import { dim } from '@/kit/screen/dim'

interface Point { clientX: number, clientY: number }

/** What a finger hits without aiming, and the most that is of use, in pixels. */
const EASY = 40
const MOST = 56

function between([one, other]: Touch[]) {
  return {
    apart: Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY),
    clientX: (one.clientX + other.clientX) / 2,
    clientY: (one.clientY + other.clientY) / 2,
  }
}

/**
 * A plan that two fingers, or a button, make larger and smaller inside its scroller. What lies under the fingers
 * stays there. `size` is that of one of the cells, of which `span` go side by side.
 */
export function useZoom(plan: Readonly<Ref<HTMLElement | null>>, span: () => number) {
  const wanted = ref(0)
  const whole = computed(() => Math.min($rpxToPx(750) / span(), EASY))
  const size = computed(() => Math.max(whole.value, wanted.value))
  const isWhole = computed(() => size.value < whole.value * 1.05)

  const place = () => plan.value!.getBoundingClientRect()

  async function zoomTo(cell: number, { clientX, clientY }: Point) {
    const before = place()
    wanted.value = Math.min(cell, MOST)
    await nextTick()
    const after = place()
    const x = (clientX - before.left) / before.width * after.width
    const y = (clientY - before.top) / before.height * after.height
    plan.value!.parentElement!.scrollBy(after.left + x - clientX, after.top + y - clientY)
  }

  /** Shown as a movement, with one of the cells in full sight at its end. */
  async function glideTo(cell: number, point: Point, target?: Element) {
    const before = place()
    dim(plan.value!)
    await zoomTo(cell, point)
    target?.scrollIntoView({ block: 'nearest', inline: 'nearest' })
    const after = place()
    const from = `translate(${before.left - after.left}px, ${before.top - after.top}px) scale(${before.width / after.width})`
    // Not the plan itself: drawn smaller, it would have less to scroll, and lose its place.
    plan.value!.firstElementChild!.animate([{ transform: from, transformOrigin: '0 0' }, { transform: 'none', transformOrigin: '0 0' }], { duration: 200, easing: 'ease-out' })
  }

  let apart = 0
  /** For `v-on` of the scroller. */
  const fingers = {
    touchstart({ touches }: TouchEvent) {
      apart = touches.length === 2 ? between([...touches]).apart : 0
    },
    touchmove(event: TouchEvent) {
      if (!apart || event.touches.length !== 2)
        return
      event.preventDefault()
      const now = between([...event.touches])
      void zoomTo(size.value * now.apart / apart, now)
      apart = now.apart
    },
  }

  return {
    size,
    isWhole,
    /** On a wide screen all of it is easy to hit from the start. */
    canEnlarge: computed(() => whole.value < EASY),
    enlarge: (point: Point, target?: Element) => glideTo(EASY, point, target),
    shrink: (point: Point) => glideTo(0, point),
    fingers,
  }
}
