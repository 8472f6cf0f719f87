import { nextTick } from 'vue'

/** Receives the element's height in pixels when it is no longer near, and nothing when it comes near. */
type Report = (height?: number) => void

const observers = new WeakMap<Element | Document, IntersectionObserver>()
const reports = new WeakMap<Element, Report>()
/** Elements to report as near. Visible ones come first. */
let entering = new Set<Element>()
const leaving = new Map<Element, number>()
let frame = 0

function onIntersection(entries: IntersectionObserverEntry[]) {
  for (const { target, isIntersecting, boundingClientRect: { top, bottom, height } } of entries) {
    forget(target)
    if (isIntersecting)
      entering = new Set(bottom > 0 && top < innerHeight ? [target, ...entering] : [...entering, target])
    // A height of 0 means that the whole screen is hidden. Its rows stay rendered.
    else if (height)
      leaving.set(target, height)
  }
  frame ||= requestAnimationFrame(reportNext)
}

/** Spends at most 4 ms per frame, so that scrolling stays smooth. */
async function reportNext() {
  const end = performance.now() + 4
  do {
    const [element] = entering.size ? entering : leaving.keys()
    if (!element)
      return frame = 0
    const height = leaving.get(element)
    forget(element)
    reports.get(element)!(height)
    // Vue renders the row here, so its time counts, too.
    await nextTick()
  } while (performance.now() < end)
  frame = requestAnimationFrame(reportNext)
}

function forget(element: Element) {
  entering.delete(element)
  leaving.delete(element)
}

/** Reports when an element comes within one screen height of the visible area, or leaves it. Returns a function that stops this. */
export function watchNearViewport(element: Element, report: Report) {
  const screen = element.closest('.screen-scroll') ?? document
  const observer = observers.get(screen) ?? new IntersectionObserver(onIntersection, { root: screen, rootMargin: '100% 0%' })
  observers.set(screen, observer)
  reports.set(element, report)
  observer.observe(element)
  return () => {
    forget(element)
    observer.unobserve(element)
  }
}
