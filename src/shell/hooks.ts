import type { InjectionKey } from 'vue'
import type { Query } from './query'
import type { Screen } from './stack'
import { callWithAsyncErrorHandling, getCurrentInstance, inject, onBeforeMount, onBeforeUnmount, onMounted } from 'vue'

const screenKey = Symbol('screen') as InjectionKey<Screen>
const NATIVE_EVENT_HANDLER = 5

/** Creates a hook that a screen and all components in it can use. */
function createHook<Value = void, Result = unknown>(name: keyof Screen['hooks']) {
  return (run: (value: Value) => Result) => {
    const screen = inject(screenKey)!
    const instance = getCurrentInstance()
    const call = (value: unknown) => callWithAsyncErrorHandling(run, instance, NATIVE_EVENT_HANDLER, [value])
    screen.hooks[name].add(call)
    onBeforeUnmount(() => screen.hooks[name].delete(call))
  }
}

/** The query of the screen's address. */
const useQuery = () => inject(screenKey)!.query

/** Runs before the first rendering, with the query of the screen's address. */
function onLoad(run: (query: Query) => unknown) {
  const screen = inject(screenKey)!
  onBeforeMount(() => run(screen.query))
}

const onShownAgain = createHook('show')

/** Runs each time the screen comes to the front, including the first time. */
function onShow(run: () => unknown) {
  const screen = inject(screenKey)!
  onMounted(() => screen.shown ? run() : undefined)
  onShownAgain(run)
}

const onHide = createHook('hide')
const onUnload = onBeforeUnmount
/** Returns a function that tells whether the component has been unmounted. Call it after an `await`. */
function useIsClosed() {
  let isClosed = false
  onUnload(() => void (isClosed = true))
  return () => isClosed
}
/** If the handler returns true, the screen stays open. */
const onBackPress = createHook<void, boolean | void>('backPress')
const onPageScroll = createHook<{ scrollTop: number }>('pageScroll')
/** Runs when the user taps this tab in the tab bar, also if the tab is already open. */
const onTabTap = createHook('tabTap')

export { onBackPress, onHide, onLoad, onPageScroll, onShow, onTabTap, onUnload, screenKey, useIsClosed, useQuery }
