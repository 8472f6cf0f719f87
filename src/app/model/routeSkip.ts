import type { Question } from '@/shell/stack'
import { $CONFIG, SKIP_DELAY } from '@/app/config'
import { toast } from '@/platform/feedback'
import { back, findRoute, openAddress, push, replace, stack, switchTab } from '@/shell/stack'

const HOME = '/pages/tabbar/local'

let dropped: (() => void) | undefined

/** One timer for the whole app: of the calls within `SKIP_DELAY` the last one counts, so a double tap opens one screen. */
function skip(move: () => void, whenDropped?: () => void) {
  clearTimeout($CONFIG.DEBOUNCE_SKIP)
  dropped?.()
  dropped = whenDropped
  $CONFIG.DEBOUNCE_SKIP = setTimeout(() => {
    dropped = undefined
    move()
  }, SKIP_DELAY)
}

function opening(open: (url: string) => void) {
  return (url?: string) => {
    if (!url)
      return
    // Some addresses come from the server, which may know of screens that this app hasn't.
    if (!findRoute(url))
      return toast('此功能暂不开放')
    // The delay is time enough to fetch the screen's code; if that fails, the screen itself says so.
    void findRoute(url)?.load().catch(() => {})
    skip(() => open(url))
  }
}

export const $navigateToPage = opening(url => push(url))
export const $redirectToPage = opening(replace)
/** Closes all screens. The home tab lies under the new one. */
export const $reLaunchPage = opening(url => openAddress(url, HOME))
export const $switchTabPage = opening(switchTab)

/**
 * Opens a screen and awaits its answer: `const cities = await $askPage('/pages/…/city', chosen)`.
 * Undefined when the person left without one. The opened screen takes part through `useQuestion()`.
 */
export function $askPage<Answer, Input = unknown>(url: string, input?: Input) {
  return new Promise<Answer | undefined>((answer) => {
    void findRoute(url)?.load().catch(() => {})
    skip(() => push(url, { input, answer } satisfies Question), () => answer(undefined))
  })
}

/** One screen back, `num` screens, or to the lowest screen of the route `path` (no leading slash; unknown: the bottom one). */
export function $backPage({ path, num }: { path?: string, num?: number } = {}) {
  if (stack.length < 2)
    return $switchTabPage(HOME)
  const steps = path ? Math.max(stack.length - 1 - stack.findIndex(screen => screen.route === path.split('?')[0]), 1) : num || 1
  // Whoever presses back before it happens has gone a part of the way.
  const rest = stack.length - steps
  skip(() => stack.length > rest && back(Math.min(stack.length - rest, steps)))
}
