import type { Ref } from 'vue'
import { computed, nextTick, ref } from 'vue'
import { dim } from '@/kit/screen/dim'

interface Point { clientX: number, clientY: number }

/** The smallest seat size that is easy to tap and the largest allowed one, in pixels. */
const TAP_SIZE = 40
const MAX_SIZE = 56

function pinchOf([one, other]: Touch[]) {
  return {
    distance: Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY),
    clientX: (one.clientX + other.clientX) / 2,
    clientY: (one.clientY + other.clientY) / 2,
  }
}

/**
 * Zooms a plan inside its scroller, by pinch or button. The point between the fingers stays in place.
 * `size` is the size of one cell in pixels, `columnCount` the number of cells per row.
 */
export function useZoom(plan: Readonly<Ref<HTMLElement | null>>, columnCount: () => number) {
  const requestedSize = ref(0)
  const fitSize = computed(() => Math.min($rpxToPx(750) / columnCount(), TAP_SIZE))
  const size = computed(() => Math.max(fitSize.value, requestedSize.value))
  const isZoomedOut = computed(() => size.value < fitSize.value * 1.05)

  const planRect = () => plan.value!.getBoundingClientRect()

  async function zoomTo(cell: number, { clientX, clientY }: Point) {
    const before = planRect()
    requestedSize.value = Math.min(cell, MAX_SIZE)
    await nextTick()
    const after = planRect()
    const x = (clientX - before.left) / before.width * after.width
    const y = (clientY - before.top) / before.height * after.height
    plan.value!.parentElement!.scrollBy(after.left + x - clientX, after.top + y - clientY)
  }

  /** Zooms with an animation and scrolls `target` into view. */
  async function animateZoomTo(cell: number, point: Point, target?: Element) {
    const before = planRect()
    dim(plan.value!)
    await zoomTo(cell, point)
    target?.scrollIntoView({ block: 'nearest', inline: 'nearest' })
    const after = planRect()
    const from = `translate(${before.left - after.left}px, ${before.top - after.top}px) scale(${before.width / after.width})`
    // Animates the child, because scaling the plan would shrink the scroll area and lose the position.
    plan.value!.firstElementChild!.animate([{ transform: from, transformOrigin: '0 0' }, { transform: 'none', transformOrigin: '0 0' }], { duration: 200, easing: 'ease-out' })
  }

  let distance = 0
  /** Bind with `v-on` to the scroller. */
  const touchHandlers = {
    touchstart({ touches }: TouchEvent) {
      distance = touches.length === 2 ? pinchOf([...touches]).distance : 0
    },
    touchmove(event: TouchEvent) {
      if (!distance || event.touches.length !== 2)
        return
      event.preventDefault()
      const pinch = pinchOf([...event.touches])
      void zoomTo(size.value * pinch.distance / distance, pinch)
      distance = pinch.distance
    },
  }

  return {
    size,
    isZoomedOut,
    /** False on wide screens, where all seats are easy to tap. */
    canEnlarge: computed(() => fitSize.value < TAP_SIZE),
    enlarge: (point: Point, target?: Element) => animateZoomTo(TAP_SIZE, point, target),
    shrink: (point: Point) => animateZoomTo(0, point),
    touchHandlers,
  }
}
