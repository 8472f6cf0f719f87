import { nextTick } from 'vue'

/** `height` is that of a part which is no longer near, in pixels. */
type Tell = (height?: number) => void

const observers = new WeakMap<Element | Document, IntersectionObserver>()
const parts = new WeakMap<Element, Tell>()
/** Parts that have come near, those in sight first. */
let coming = new Set<Element>()
const leaving = new Map<Element, number>()
let frame = 0

function moved(entries: IntersectionObserverEntry[]) {
  for (const { target, isIntersecting, boundingClientRect: { top, bottom, height } } of entries) {
    forget(target)
    if (isIntersecting)
      coming = new Set(bottom > 0 && top < innerHeight ? [target, ...coming] : [...coming, target])
    // Without a height it is the whole screen that is out of sight, and to be found as it was left.
    else if (height)
      leaving.set(target, height)
  }
  frame ||= requestAnimationFrame(tellNext)
}

/** As many parts in each frame as a few milliseconds allow: all together they would hold up whoever scrolls. */
async function tellNext() {
  const end = performance.now() + 4
  do {
    const [part] = coming.size ? coming : leaving.keys()
    if (!part)
      return frame = 0
    const height = leaving.get(part)
    forget(part)
    parts.get(part)!(height)
    // Drawn by then.
    await nextTick()
  } while (performance.now() < end)
  frame = requestAnimationFrame(tellNext)
}

function forget(part: Element) {
  coming.delete(part)
  leaving.delete(part)
}

/** Tells whenever an element comes within a screen of what is seen, or leaves it. */
export function watchNearViewport(element: Element, tell: Tell) {
  const screen = element.closest('.screen-scroll') ?? document
  const observer = observers.get(screen) ?? new IntersectionObserver(moved, { root: screen, rootMargin: '100% 0%' })
  observers.set(screen, observer)
  parts.set(element, tell)
  observer.observe(element)
  return () => {
    forget(element)
    observer.unobserve(element)
  }
}
