import type { Locator } from 'vitest/browser'
import type { World } from '../sandbox/world'
import { closeToast } from 'vant'
import { vi } from 'vitest'
import { locators, page } from 'vitest/browser'
import { openApp } from '@/app'
import { resetConfig } from '@/app/config'
import { dialogs } from '@/app/dialogs'
import { closeLayer } from '@/platform/layers'
import { useInPageServer } from '@/platform/network'
import { pushClientId } from '@/platform/push'
import { resetStack, top } from '@/shell/stack'
import { resetStore } from '@/store/reset'
import { createWorld } from '../sandbox/world'

let close: (() => Promise<void>) | undefined
let element: HTMLElement | undefined

export async function closeApp() {
  if (close) {
    await close()
    close = undefined
    await new Promise(done => setTimeout(done, 30))
  }
  element?.remove()
  dialogs.splice(0)
  resetStack()
  resetConfig()
  // What lies over the screens outlives the app that asked for it.
  while (closeLayer());
  closeToast(true)
  document.querySelectorAll('.van-toast').forEach(toast => toast.remove())
}

interface Options {
  /** A world of its own, unless the test has prepared one. */
  world?: World
  /** The phone number of the person who is signed in: the first seeded one, if true. */
  signedIn?: boolean | string
  /** What the device's storage holds from an earlier run. */
  stored?: Record<string, unknown>
}

/** The whole app on a phone's screen, with a server behind it into whose books the test may look. */
export async function visit(url = '/pages/tabbar/local', { world = createWorld(), signedIn = false, stored = {} }: Options = {}) {
  await closeApp()
  localStorage.clear()
  Object.entries(stored).forEach(([key, value]) => localStorage.setItem(key, JSON.stringify(value)))
  resetStore()
  let isOpen = true
  // Once its test is over, nothing that is still on its way may show in the next one.
  useInPageServer(request => world.fetch(request).finally(() => isOpen || new Promise(() => {})))
  const stopPushes = world.onPush(await pushClientId(), payload => dispatchEvent(new CustomEvent('sandbox-push', { detail: { payload } })))
  if (signedIn)
    $setLoginStorage(world.signIn(signedIn === true ? undefined : signedIn) as Parameters<typeof $setLoginStorage>[0])
  history.replaceState(null, '', `#${url}`)
  element = document.body.appendChild(document.createElement('div'))
  const closeThis = await openApp(element)
  close = () => {
    isOpen = false
    stopPushes()
    return closeThis()
  }
  return world
}

/** The phone ends the app in the background. What its storage holds by then is for the next `visit`. */
export function endApp() {
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  isHidden.mockRestore()
  return Object.fromEntries(Object.entries(localStorage).filter(([key]) => key.startsWith('VLM_')).map(([key, value]) => [key, JSON.parse(value)]))
}

declare module 'vitest/browser' {
  interface LocatorSelectors { screenInFront: () => Locator }
}
locators.extend({ screenInFront: () => '.screen:not(.is-away, .is-below, [class*="-leave-"])' })

/** The screen in front, whichever that is by the time something is looked for. The ones below it are alive too. */
export const screen = () => page.screenInFront()
export const route = () => top.value?.route
/** The browser has drawn what there is by now, and noticed what came into sight with it. */
export const drawn = () => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(done))))
