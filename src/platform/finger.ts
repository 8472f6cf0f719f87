// A finger that taps twice means the same button twice, whatever has come to stand there meanwhile.

interface Tap { x: number, y: number, time: number, on: Element, label: string }

/** How long a person takes to see that a button has changed, in milliseconds. */
export const sight = { time: 600 }
/** A finger doesn't hit the same point twice. */
const REACH = 40
/** What a button like this takes away leaves its place to the next one, which may even come to stand in the same elements. */
const TAKES_AWAY = /^\s*(?:删除|移除|关闭)/
/** Leads on from screen to screen, also for whoever is quick. */
const BACK = '返回'

let last: Tap | undefined
let unseen: { tap: Tap, until: number, isDone?: boolean }[] = []
/** Until then no place counts. */
let moving = 0

function tapOf({ target, clientX: x, clientY: y }: MouseEvent): Tap {
  const on = (target as Element).closest('button, a, [role]') ?? target as Element
  // A number that goes on counting leaves a button what it was.
  return { x, y, time: performance.now(), on, label: `${on.ariaLabel ?? ''}${on.textContent}`.replace(/\d/g, '') }
}

const isSame = (one: Tap, other: Tap) => one.label === other.label && (one.on === other.on || one.label === BACK)

addEventListener('click', (event) => {
  // Keys and scripts tap without a place.
  last = event.detail ? tapOf(event) : undefined
  unseen = unseen.filter(({ until }) => performance.now() < until)
  const isMeant = !last || (performance.now() >= moving && unseen.every(({ tap, isDone }) => Math.hypot(tap.x - last!.x, tap.y - last!.y) > REACH || (!isDone && isSame(tap, last!))))
  if (!isMeant) {
    event.stopImmediatePropagation()
    event.preventDefault()
  }
  else if (last && TAKES_AWAY.test(last.label)) {
    unseen.push({ tap: last, until: last.time + sight.time, isDone: true })
  }
}, true)

/**
 * For what a tap brings though its button stays the same: whoever taps twice means it once. `oneAtATime` takes no
 * further tap while it waits for this.
 */
export const untilSeen = () => new Promise(over => setTimeout(over, sight.time))

/**
 * For whatever a tap sets off: called when it is done, the answer keeps further taps from what now stands at
 * that place, until the person has had time to see it. A button that is still the same takes them at once.
 *
 *     const settle = underFinger()
 *     await cancelOrder()
 *     settle()
 */
export function underFinger() {
  const first = last
  return () => {
    const until = performance.now() + sight.time
    new Set([first, last]).forEach(tap => tap && unseen.push({ tap, until }))
  }
}

/** For what comes or goes at once, as a dialog does. */
export const settleNow = () => underFinger()()

/** For what moves by itself, as rows do when others come in above them: whoever was about to tap one must see it first. */
export const settleAll = () => void (moving = performance.now() + sight.time)

/** The person has looked: whatever has changed so far, each place takes a tap again. */
export function seeAll() {
  unseen = []
  moving = 0
}

/** Whether what comes now is what somebody has just tapped for; else it comes by itself. */
export const isAwaited = () => !!last && performance.now() - last.time < sight.time
