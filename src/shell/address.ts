import { watch } from 'vue'
import { quitApp } from '@/platform/lifecycle'
import { back, openAddress, push, stack } from './stack'

// Each screen has one entry in the browser's history. An extra entry below the first screen catches its back press.
// `history.state.at` is the index of an entry.
let currentIndex = 0
let bottomIndex = 0
/** True while the browser carries out a history step that this file requested. A popstate event ends it. */
let isStepping = false

interface Navigation {
  entries: () => { key: string }[]
  currentEntry: { index: number }
  traverseTo: (key: string) => { committed: Promise<unknown>, finished: Promise<unknown> }
}

/** Milliseconds to wait for a popstate event before the step is repeated. */
const POPSTATE_TIMEOUT = 300
let retryTimer: ReturnType<typeof setTimeout> | undefined

/** Links that the user follows inside an iframe add history entries, too. Only the Navigation API can skip them. */
function stepThroughHistory(steps: number) {
  const { navigation } = window as { navigation?: Navigation }
  const entry = navigation?.entries()[navigation.currentEntry.index + steps]
  if (entry)
    return void Promise.allSettled(Object.values(navigation.traverseTo(entry.key)))
  history.go(steps)
  // A step inside an iframe sends no popstate event.
  retryTimer = setTimeout(() => history.state?.at > currentIndex && stepThroughHistory(-1), POPSTATE_TIMEOUT)
}

/** Changes the browser's history so that it matches the stack. */
function syncHistory() {
  if (isStepping || !stack.length)
    return
  const topIndex = bottomIndex + stack.length - 1
  if (topIndex < currentIndex) {
    isStepping = true
    stepThroughHistory(topIndex - currentIndex)
    currentIndex = topIndex
    return
  }
  if (topIndex === currentIndex)
    history.replaceState({ at: currentIndex }, '', `#${stack.at(-1)!.url}`)
  while (currentIndex < topIndex) {
    currentIndex++
    history.pushState({ at: currentIndex }, '', `#${stack[currentIndex - bottomIndex].url}`)
  }
}

/** Opens the screen of the address bar. From then on the address follows the stack, and the browser's back button calls `pressBack`. */
export function followAddress(home: string, pressBack: () => void) {
  const storedIndex = history.state?.at
  currentIndex = storedIndex ?? 0
  if (storedIndex === undefined)
    history.replaceState({ at: currentIndex }, '')
  openAddress(location.hash.slice(1), home)
  // After a reload, the current entry belongs to the top screen.
  bottomIndex = storedIndex ? storedIndex - stack.length + 1 : 1
  syncHistory()
  const stopWatching = watch(() => stack.map(screen => screen.id), syncHistory, { flush: 'sync' })

  let finishLastStep: (() => void) | undefined
  const onPopState = (event: PopStateEvent) => {
    if (isStepping) {
      clearTimeout(retryTimer)
      // On a slow phone, a repeated step can go too far.
      const stepsLeft = event.state?.at - currentIndex
      if (stepsLeft)
        return stepThroughHistory(-stepsLeft)
      isStepping = false
      if (finishLastStep)
        finishLastStep()
      else
        syncHistory()
      return
    }
    const newIndex: number | undefined = event.state?.at
    const oldIndex = currentIndex
    // The user typed an address, or went forward to a closed screen.
    if (newIndex === undefined || newIndex > oldIndex) {
      currentIndex = newIndex ?? oldIndex + 1
      push(location.hash.slice(1))
      syncHistory()
      return
    }
    currentIndex = newIndex
    if (oldIndex - newIndex === 1)
      pressBack()
    else
      back(oldIndex - newIndex)
    syncHistory()
  }
  addEventListener('popstate', onPopState)
  return async () => {
    stopWatching()
    // Otherwise the next app would take the popstate event of this step for a back press.
    if (isStepping)
      await new Promise<void>(resolve => finishLastStep = resolve)
    removeEventListener('popstate', onPopState)
  }
}

/** Leaves the app after a back press on the bottom screen. */
export function leaveApp() {
  syncHistory()
  quitApp(() => history.go(-(currentIndex + 1)))
}
