import { ref } from 'vue'
import { underFinger } from '@/platform/finger'

/**
 * For what must not happen twice: while it is under way, a further tap does nothing, nor does one on
 * a button that it has brought there and nobody has seen yet. `busy` also ends when it fails.
 */
export function oneAtATime<Args extends unknown[]>(run: (...args: Args) => Promise<unknown>) {
  const busy = ref(false)
  async function act(...args: Args) {
    if (busy.value)
      return
    busy.value = true
    const settle = underFinger()
    try {
      await run(...args)
    }
    finally {
      busy.value = false
      settle()
    }
  }
  return Object.assign(act, { busy })
}
