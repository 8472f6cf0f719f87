import { computed, shallowReactive } from 'vue'
import { dim } from '@/kit/screen/dim'
import { markTappedButton, tappedButton } from '@/platform/tappedButton'

/** Until the user has seen the message, or the next screen has opened (`SKIP_DELAY`), in ms. */
const RESULT_TIME = 400

/**
 * For what must not happen twice: a further tap does nothing until the first one has ended and its result can be seen.
 * `busy` also ends when it fails. Where each of several things has a button of its own, `thing` tells whose was tapped:
 * the others aren't kept waiting, and `isBusy` is true of that one alone.
 */
export function oneAtATime<Args extends unknown[]>(run: (...args: Args) => Promise<unknown>, thing: (...args: Args) => unknown = () => true) {
  const underWay = shallowReactive(new Set<unknown>())
  async function act(...args: Args) {
    const mine = thing(...args)
    if (underWay.has(mine))
      return
    underWay.add(mine)
    const button = tappedButton()
    const unmarkButton = markTappedButton()
    try {
      await run(...args)
    }
    finally {
      unmarkButton()
      underWay.delete(mine)
      if (button)
        dim(button, RESULT_TIME)
    }
  }
  return Object.assign(act, { busy: computed(() => underWay.size > 0), isBusy: (thing: unknown) => underWay.has(thing) })
}
