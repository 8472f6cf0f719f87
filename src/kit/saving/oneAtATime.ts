import { computed, shallowReactive } from 'vue'
import { dim } from '@/kit/screen/dim'
import { markTappedButton, tappedButton } from '@/platform/tappedButton'

/**
 * Wraps an action so that a double tap runs it once. Further taps do nothing until it has ended and the user can see its result.
 *
 *     const save = oneAtATime(async () => { … })
 *     <button :aria-busy="save.busy.value" @click="save">
 *
 * If each row has its own button, pass `keyOf`, for example `({ id }) => id`. Then an action locks only the button of
 * its row, and `isBusy(id)` is true only for that row.
 */
export function oneAtATime<Args extends unknown[]>(run: (...args: Args) => Promise<unknown>, keyOf: (...args: Args) => unknown = () => true) {
  const runningKeys = shallowReactive(new Set<unknown>())
  async function runOnce(...args: Args) {
    const key = keyOf(...args)
    if (runningKeys.has(key))
      return
    runningKeys.add(key)
    const button = tappedButton()
    const unmarkButton = markTappedButton()
    try {
      await run(...args)
    }
    finally {
      unmarkButton()
      runningKeys.delete(key)
      if (button)
        dim(button)
    }
  }
  return Object.assign(runOnce, { busy: computed(() => runningKeys.size > 0), isBusy: (key: unknown) => runningKeys.has(key) })
}
