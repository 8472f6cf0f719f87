import { watch } from 'vue'
import { quitApp } from '@/platform/lifecycle'
import { back, openAddress, push, stack } from './stack'

// One history entry a screen, and one beneath the first that catches a back press there.
let at = 0
let base = 0
/** A step through the history that we asked for ourselves; it ends with a popstate. */
let moving = false

interface Entries {
  entries: () => { key: string }[]
  currentEntry: { index: number }
  traverseTo: (key: string) => { committed: Promise<unknown>, finished: Promise<unknown> }
}

/** In milliseconds. */
const NO_POPSTATE = 300
let retry: ReturnType<typeof setTimeout> | undefined

/** Links that the user followed in a frame are steps of the history, too. Only the newer interface skips them. */
function go(steps: number) {
  const { navigation } = window as { navigation?: Entries }
  const entry = navigation?.entries()[navigation.currentEntry.index + steps]
  if (entry)
    return void Promise.allSettled(Object.values(navigation.traverseTo(entry.key)))
  history.go(steps)
  // A step within a frame sends no popstate.
  retry = setTimeout(() => history.state?.at > at && go(-1), NO_POPSTATE)
}

function follow() {
  if (moving || !stack.length)
    return
  const goal = base + stack.length - 1
  if (goal < at) {
    moving = true
    go(goal - at)
    at = goal
    return
  }
  if (goal === at)
    history.replaceState({ at }, '', `#${stack.at(-1)!.url}`)
  while (at < goal) {
    at++
    history.pushState({ at }, '', `#${stack[at - base].url}`)
  }
}

/**
 * Opens the screen that the address bar names and keeps the two in step from then on: every screen
 * has an address, and the browser's back button is a back press.
 */
export function followAddress(home: string, pressBack: () => void) {
  const entry = history.state?.at
  at = entry ?? 0
  if (entry === undefined)
    history.replaceState({ at }, '')
  openAddress(location.hash.slice(1), home)
  // After a reload the entry we stand on is the top screen's.
  base = entry ? entry - stack.length + 1 : 1
  follow()
  const stop = watch(() => stack.map(screen => screen.id), follow, { flush: 'sync' })

  let arrived: (() => void) | undefined
  const travelled = (event: PopStateEvent) => {
    if (moving) {
      clearTimeout(retry)
      const stepsLeft = event.state?.at - at
      if (stepsLeft > 0)
        return go(-stepsLeft)
      moving = false
      if (arrived)
        arrived()
      else
        follow()
      return
    }
    const to: number | undefined = event.state?.at
    const from = at
    // An address typed by hand makes an entry of its own; forward leads to one whose screen is closed.
    if (to === undefined || to > from) {
      at = to ?? from + 1
      push(location.hash.slice(1))
      follow()
      return
    }
    at = to
    if (from - to === 1)
      pressBack()
    else
      back(from - to)
    follow()
  }
  addEventListener('popstate', travelled)
  return async () => {
    stop()
    // The next app would take the end of our own step for a back press.
    if (moving)
      await new Promise<void>(done => arrived = done)
    removeEventListener('popstate', travelled)
  }
}

/** A back press that nobody used on the bottom screen ends the app. */
export function leaveApp() {
  follow()
  quitApp(() => history.go(-(at + 1)))
}
