import type { Question } from '@/shell/stack'
import { $CONFIG, SKIP_DELAY } from '@/app/config'
import { toast } from '@/platform/feedback'
import { back, findRoute, openAddress, push, replace, stack, switchTab } from '@/shell/stack'

const HOME = '/pages/tabbar/local'

/** Runs if another navigation replaces the pending one. */
let cancelPending: (() => void) | undefined

/** Navigates after `SKIP_DELAY`, unless another call replaces this one. So a double tap opens one screen. */
function navigateSoon(navigate: () => void, onCancel?: () => void) {
  clearTimeout($CONFIG.DEBOUNCE_SKIP)
  cancelPending?.()
  cancelPending = onCancel
  $CONFIG.DEBOUNCE_SKIP = setTimeout(() => {
    cancelPending = undefined
    navigate()
  }, SKIP_DELAY)
}

function createNavigation(open: (url: string) => void) {
  return (url?: string) => {
    if (!url)
      return
    // The server can send addresses of screens that this version doesn't have.
    if (!findRoute(url))
      return toast('此功能暂不开放')
    // Starts to load the screen's code during the delay. If that fails, the screen shows an error.
    void findRoute(url)?.load().catch(() => {})
    navigateSoon(() => open(url))
  }
}

export const $navigateToPage = createNavigation(url => push(url))
export const $redirectToPage = createNavigation(replace)
/** Closes all screens and opens a new one over the home tab. */
export const $reLaunchPage = createNavigation(url => openAddress(url, HOME))
export const $switchTabPage = createNavigation(switchTab)

/**
 * Opens a screen and waits for its answer: `const cities = await $askPage('/pages/…/city', chosen)`.
 * If the user leaves without an answer, it returns undefined. The opened screen calls `useQuestion()`.
 */
export function $askPage<Answer, Input = unknown>(url: string, input?: Input) {
  return new Promise<Answer | undefined>((answer) => {
    void findRoute(url)?.load().catch(() => {})
    navigateSoon(() => push(url, { input, answer } satisfies Question), () => answer(undefined))
  })
}

/** Closes one screen, or `num` screens, or all screens above the route `path` (without a leading slash). An unknown `path` leads to the bottom screen. */
export function $backPage({ path, num }: { path?: string, num?: number } = {}) {
  if (stack.length < 2)
    return $switchTabPage(HOME)
  const steps = path ? Math.max(stack.length - 1 - stack.findIndex(screen => screen.route === path.split('?')[0]), 1) : num || 1
  // The user may press back during the delay. That screen counts.
  const targetLength = stack.length - steps
  navigateSoon(() => stack.length > targetLength && back(Math.min(stack.length - targetLength, steps)))
}
