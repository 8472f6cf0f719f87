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
let coming = 0
/** Until then only what still is as it was. */
let moving = 0
let looks = new WeakMap<Element, string>()
/** What ends right now has been seen. */
let isSeen = false

const BUTTONS = 'button, a, [role]'

/** A number that goes on counting leaves a button what it was. */
const labelOf = (on: Element) => `${on.ariaLabel ?? ''}${on.textContent}`.replace(/\d/g, '')

function tapOf({ target, clientX: x, clientY: y }: MouseEvent): Tap {
  const on = (target as Element).closest(BUTTONS) ?? target as Element
  return { x, y, time: performance.now(), on, label: labelOf(on) }
}

/** What it says, and where. */
function lookOf(on: Element) {
  const { x, y } = on.getBoundingClientRect()
  return `${Math.round(x)} ${Math.round(y)} ${labelOf(on)}`
}

const isSame = (one: Tap, other: Tap) => one.label === other.label && (one.on === other.on || one.label === BACK)

function counts(tap: Tap) {
  const now = performance.now()
  unseen = unseen.filter(({ until }) => now < until)
  return now >= coming && (now >= moving || looks.get(tap.on) === lookOf(tap.on))
    && unseen.every(({ tap: earlier, isDone }) => Math.hypot(earlier.x - tap.x, earlier.y - tap.y) > REACH || (!isDone && isSame(earlier, tap)))
}

addEventListener('click', (event) => {
  // Keys and scripts tap without a place.
  last = event.detail ? tapOf(event) : undefined
  if (last && !counts(last)) {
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
export async function untilSeen() {
  await new Promise(over => setTimeout(over, sight.time))
  isSeen = true
  // By then, whatever has waited for it has ended.
  setTimeout(() => isSeen = false)
}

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
    if (isSeen)
      return
    const until = performance.now() + sight.time
    new Set([first, last]).forEach(tap => tap && unseen.push({ tap, until }))
  }
}

/** For what comes or goes at once, as a dialog does. */
export const settleNow = () => underFinger()()

/** For what comes by itself, as a screen does after a payment: whoever was about to tap must see it first. */
export const settleAll = () => void (coming = performance.now() + sight.time)

/** For what is about to move or change by itself, as rows do when others come in above them. What stays as it is, as a tab above them, takes every tap. */
export function settleMoving() {
  // What has changed just before is still to be seen.
  if (performance.now() >= moving) {
    looks = new WeakMap()
    document.querySelectorAll(BUTTONS).forEach(on => looks.set(on, lookOf(on)))
  }
  moving = performance.now() + sight.time
}

/** The person has looked: whatever has changed so far, each place takes a tap again. */
export function seeAll() {
  unseen = []
  coming = moving = 0
}

/** The same one as before, as long as nobody has clicked anywhere. */
export const lastTap = () => last

/** Whether what comes now is what somebody has just tapped for; else it comes by itself. */
export const isAwaited = () => !!last && performance.now() - last.time < sight.time
