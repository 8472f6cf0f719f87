// The second tap of a double tap must not hit anything else than the first. If something else than the tapped control
// comes under the finger, because it has opened, closed, moved or scrolled, this place takes no taps until 500 ms after
// the tap. What comes later takes none for its first 200 ms.

/** How long the second tap of a slow double tap can take, in ms. */
const DOUBLE_TAP_TIME = 500
/** Nobody can read something new within this time in ms. */
const UNREAD_TIME = 200
/** How long the place of a tap is watched, in ms. On a slow line, the next screen opens late. */
const WATCH_TIME = 3000
/** The largest distance between both taps of a double tap, in pixels. */
const REACH = 40
const CONTROLS = 'button, a, label, input, textarea, [role=button], [role=checkbox], [role=radio], [role=switch], [role=tab]'

interface Tap {
  x: number
  y: number
  time: number
  control: Element | null
  isShort: boolean
  /** Set when something else has come under the finger: this place takes no taps until then. */
  coveredUntil?: number
}
let lastTap: Tap | undefined
let cover: Element | undefined

function controlAt(x: number, y: number) {
  const element = document.elementFromPoint(x, y)
  return element?.closest(CONTROLS) ?? element
}

function isReplaced({ x, y, control, isShort }: Tap) {
  const now = controlAt(x, y)
  // `v-dim.short` lets users delete several things in a row, until the last one is gone.
  return now !== control && !(isShort && now?.closest('[data-short]'))
}

function coverPlace(tap: Tap) {
  cover?.remove()
  const element = cover = document.body.appendChild(document.createElement('div'))
  element.style.cssText = `position: fixed; z-index: 100000; left: ${tap.x - REACH}px; top: ${tap.y - REACH}px; width: ${2 * REACH}px; height: ${2 * REACH}px`
  tap.coveredUntil = Infinity
  const end = Math.max(tap.time + DOUBLE_TAP_TIME, performance.now() + UNREAD_TIME)
  function keep() {
    const rest = end - performance.now()
    // Unlike a timer, an animation begins only when the change is visible. On a busy phone, it can end too early.
    if (rest > 0)
      return void (element.animate(null, rest).onfinish = keep)
    element.remove()
    tap.coveredUntil = performance.now()
  }
  keep()
}

function watchPlace(tap: Tap) {
  const age = performance.now() - tap.time
  if (tap !== lastTap)
    return
  if (isReplaced(tap))
    coverPlace(tap)
  else if (age < WATCH_TIME)
    requestAnimationFrame(() => watchPlace(tap))
  else
    lastTap = undefined
}

/** On a slow phone, the app can receive a tap before the place is covered, or after the cover has gone. */
function isSecondTap({ clientX, clientY, timeStamp }: MouseEvent) {
  if (!lastTap || Math.max(Math.abs(clientX - lastTap.x), Math.abs(clientY - lastTap.y)) > REACH)
    return false
  return lastTap.coveredUntil ? timeStamp < lastTap.coveredUntil : isReplaced(lastTap)
}

addEventListener('click', (event) => {
  // 0: the click comes from a keyboard or a screen reader.
  if (!event.detail || event.target === cover)
    return
  if (isSecondTap(event)) {
    event.preventDefault()
    return event.stopImmediatePropagation()
  }
  const { clientX: x, clientY: y, timeStamp: time } = event
  const control = controlAt(x, y)
  const tap = lastTap = { x, y, time, control, isShort: !!control?.closest('[data-short]') }
  requestAnimationFrame(() => watchPlace(tap))
}, true)

// The browser sends this when a touch becomes a scroll. Then things move on purpose.
addEventListener('pointercancel', () => lastTap = undefined, true)
