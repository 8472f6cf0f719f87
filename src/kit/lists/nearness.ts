/** `height` is that of a part which is no longer near, in pixels. */
type Tell = (height?: number) => void

const observers = new WeakMap<Element | Document, IntersectionObserver>()
const parts = new WeakMap<Element, Tell>()
/** Parts that have come near, but not into sight. */
const coming = new Set<Element>()
const leaving = new Map<Element, number>()
let frame = 0

function moved(entries: IntersectionObserverEntry[]) {
  for (const { target, isIntersecting, boundingClientRect: { top, bottom, height } } of entries) {
    forget(target)
    if (isIntersecting && bottom > 0 && top < innerHeight)
      parts.get(target)!()
    else if (isIntersecting)
      coming.add(target)
    // Without a height it is the whole screen that is out of sight, and to be found as it was left.
    else if (height)
      leaving.set(target, height)
  }
  frame ||= requestAnimationFrame(tellNext)
}

/** One part in each frame: together they would hold up whoever scrolls. */
function tellNext() {
  const [part] = coming.size ? coming : leaving.keys()
  frame = part ? requestAnimationFrame(tellNext) : 0
  if (!part)
    return
  const height = leaving.get(part)
  forget(part)
  parts.get(part)!(height)
}

function forget(part: Element) {
  coming.delete(part)
  leaving.delete(part)
}

/** Tells whenever an element comes within a screen of what is seen, or leaves it. */
export function watchNearness(element: Element, tell: Tell) {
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
