// A finger that taps twice means the same button twice, whatever has come to stand there meanwhile.

interface Look { x: number, y: number, label: string }
interface Tap extends Look { time: number, on: Element }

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
/** How everything looked before something moved: until then only what still does so takes a tap. */
let moves: { looks: WeakMap<Element, Look>, until: number }[] = []
/** What ends right now has been seen. */
let isSeen = false

const BUTTONS = 'button, a, [role]'

/** A number that goes on counting leaves a button what it was. */
const labelOf = (on: Element) => `${on.ariaLabel ?? ''}${on.textContent}`.replace(/\d/g, '')

function tapOf({ target, clientX: x, clientY: y }: MouseEvent): Tap {
  const on = (target as Element).closest(BUTTONS) ?? target as Element
  return { x, y, time: performance.now(), on, label: labelOf(on) }
}

/** What it says, and its place on the screen, or in the dialog that may still be on its way in: 1 is the width of that. */
function lookOf(on: Element): Look {
  const own = on.getBoundingClientRect()
  const { x, y, width } = on.closest('[aria-modal], html')!.getBoundingClientRect()
  return { x: (own.x - x) / width, y: (own.y - y) / width, label: labelOf(on) }
}

function looksLike(on: Element, before?: Look) {
  const { x, y, label } = lookOf(on)
  return !!before && before.label === label && Math.hypot(before.x - x, before.y - y) < 0.01
}

const isSame = (one: Tap, other: Tap) => one.label === other.label && (one.on === other.on || one.label === BACK)

function counts(tap: Tap) {
  const now = performance.now()
  unseen = unseen.filter(({ until }) => now < until)
  return now >= coming && moves.every(({ looks, until }) => now >= until || looksLike(tap.on, looks.get(tap.on)))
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
    if (first)
      unseen.push({ tap: first, until: performance.now() + sight.time })
    // Whoever has gone on meanwhile has nothing new there: only the second one of a double tap comes too soon.
    if (last)
      unseen.push({ tap: last, until: last.time + sight.time })
  }
}

/** For what comes or goes at once, as a dialog does. */
export const settleNow = () => underFinger()()

/** For what comes by itself, as a screen does after a payment: whoever was about to tap must see it first. */
export const settleAll = () => void (coming = performance.now() + sight.time)

/** For what is about to move or change by itself, as rows do when others come in above them. What stays as it is, as a tab above them, takes every tap. */
export function settleMoving() {
  const now = performance.now()
  const looks = new WeakMap([...document.querySelectorAll(BUTTONS)].map(on => [on, lookOf(on)]))
  moves = [...moves.filter(({ until }) => now < until), { looks, until: now + sight.time }]
}

/** The person has looked: whatever has changed so far, each place takes a tap again. */
export function seeAll() {
  unseen = []
  moves = []
  coming = 0
}

/** The same one as before, as long as nobody has clicked anywhere. */
export const lastTap = () => last

/** Whether what comes now is what somebody has just tapped for; else it comes by itself. */
export const isAwaited = () => !!last && performance.now() - last.time < sight.time
