import type { InjectionKey } from 'vue'
import type { Query } from './query'
import type { Screen } from './stack'
import { callWithAsyncErrorHandling, getCurrentInstance, inject, onBeforeMount, onBeforeUnmount, onMounted } from 'vue'

const screenKey = Symbol('screen') as InjectionKey<Screen>
const NATIVE_EVENT_HANDLER = 5

/** The life of a screen, for the screen and for every component in it. */
function hook<Value = void, Answer = unknown>(name: keyof Screen['hooks']) {
  return (run: (value: Value) => Answer) => {
    const screen = inject(screenKey)!
    const instance = getCurrentInstance()
    const call = (value: unknown) => callWithAsyncErrorHandling(run, instance, NATIVE_EVENT_HANDLER, [value])
    screen.hooks[name].add(call)
    onBeforeUnmount(() => screen.hooks[name].delete(call))
  }
}

/** What the address carried. */
const useQuery = () => inject(screenKey)!.query

/** Before the first rendering, with what the address carried. */
function onLoad(run: (query: Query) => unknown) {
  const screen = inject(screenKey)!
  onBeforeMount(() => run(screen.query))
}

const onShownAgain = hook('show')

/** Each time the screen comes to the front, the first time included. */
function onShow(run: () => unknown) {
  const screen = inject(screenKey)!
  onMounted(() => screen.shown ? run() : undefined)
  onShownAgain(run)
}

const onHide = hook('hide')
const onUnload = onBeforeUnmount
/** For work that ends later: tells whether the screen or component has closed meanwhile. */
function useIsClosed() {
  let isClosed = false
  onUnload(() => void (isClosed = true))
  return () => isClosed
}
/** The handler that returns true has used the press up; the screen stays. */
const onBackPress = hook<void, boolean | void>('backPress')
const onPageScroll = hook<{ scrollTop: number }>('pageScroll')
/** A tap on the tab bar's own item of this tab, whether it comes to the front or is there already. */
const onTabTap = hook('tabTap')

export { onBackPress, onHide, onLoad, onPageScroll, onShow, onTabTap, onUnload, screenKey, useIsClosed, useQuery }
