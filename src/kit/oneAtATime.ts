import { computed, shallowReactive } from 'vue'
import { underFinger } from '@/platform/finger'
import { markTappedButton } from '@/platform/tappedButton'

/**
 * For what must not happen twice: while it is under way, a further tap does nothing, nor does one on
 * a button that it has brought there and nobody has seen yet. `busy` also ends when it fails. Where each of
 * several things has a button of its own, `thing` tells whose was tapped: the others aren't kept waiting, and `isBusy`
 * is true of that one alone.
 */
export function oneAtATime<Args extends unknown[]>(run: (...args: Args) => Promise<unknown>, thing: (...args: Args) => unknown = () => true) {
  const underWay = shallowReactive(new Set<unknown>())
  async function act(...args: Args) {
    const mine = thing(...args)
    if (underWay.has(mine))
      return
    underWay.add(mine)
    const settle = underFinger()
    const unmarkButton = markTappedButton()
    try {
      await run(...args)
    }
    finally {
      unmarkButton()
      underWay.delete(mine)
      settle()
    }
  }
  return Object.assign(act, { busy: computed(() => underWay.size > 0), isBusy: (thing: unknown) => underWay.has(thing) })
}
