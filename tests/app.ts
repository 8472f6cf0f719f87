import type { Locator } from 'vitest/browser'
import type { World } from '../sandbox/world'
import { closeToast } from 'vant'
import { expect, vi } from 'vitest'
import { locators, page } from 'vitest/browser'
import { openApp } from '@/app'
import { resetConfig, SKIP_DELAY } from '@/app/config'
import { dialogs } from '@/app/dialogs'
import { closeLayer } from '@/platform/layers'
import { useInPageServer } from '@/platform/network'
import { pushClientId } from '@/platform/push'
import { resetStack, top } from '@/shell/stack'
import { resetStore } from '@/store/reset'
import { createWorld } from '../sandbox/world'

let close: (() => Promise<void>) | undefined
let element: HTMLElement | undefined
/** The requests without an answer. */
let openRequests = new Set<Request>()

/** All toasts since the last tap. Each disappears after a second, which is too short for a busy machine. */
export const recentToasts = new Set<string>()
addEventListener('click', () => recentToasts.clear(), true)
const watchToasts = () => document.querySelectorAll('.van-toast').forEach(toast => toast.checkVisibility() && recentToasts.add(toast.textContent))
new MutationObserver(watchToasts).observe(document, { subtree: true, childList: true, characterData: true, attributeFilter: ['style'] })

/** Resolves after the next rendering, when the intersection observers have run, too. */
export const drawn = () => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(done))))

export async function closeApp() {
  if (close) {
    await close()
    close = undefined
    // The closed screens may still send requests.
    await drawn()
  }
  element?.remove()
  dialogs.splice(0)
  resetStack()
  resetConfig()
  // Open dialogs don't close with the app.
  while (closeLayer());
  closeToast(true)
  document.querySelectorAll('.van-toast').forEach(toast => toast.remove())
  recentToasts.clear()
}

interface Options {
  /** The sandbox server. Default: a new one. */
  world?: World
  /** The phone number of the signed-in user. True: the first seeded user. */
  signedIn?: boolean | string
  /** The initial content of the device's storage, by key. */
  stored?: Record<string, unknown>
}

/** Opens the whole app at this address, with a sandbox server behind it. Returns the server, so that the test can read and change its data. */
export async function visit(url = '/pages/tabbar/local', { world = createWorld(), signedIn = false, stored = {} }: Options = {}) {
  await closeApp()
  localStorage.clear()
  Object.entries(stored).forEach(([key, value]) => localStorage.setItem(key, JSON.stringify(value)))
  resetStore()
  let isOpen = true
  // A late reply must not appear in the next test.
  const requests = openRequests = new Set()
  useInPageServer((request) => {
    requests.add(request)
    return world.fetch(request).finally(() => {
      requests.delete(request)
      return isOpen || new Promise(() => {})
    })
  })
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

/** Simulates that the phone closes the app in the background. Pass the result to the next `visit` as `stored`. */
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

/** Finds elements on the top screen only. The screens below it stay in the document. */
export const screen = () => page.screenInFront()
export const route = () => top.value?.route

/** Resolves when everything that a tap or a reply has caused is visible. Call it before you check that something has not happened. */
export async function settled() {
  do {
    await expect.poll(() => openRequests.size).toBe(0)
    await drawn()
    // The next screen opens after this time.
    await new Promise(done => setTimeout(done, SKIP_DELAY))
    await drawn()
  } while (openRequests.size)
}
