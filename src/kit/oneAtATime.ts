import { ref } from 'vue'

/** For what must not happen twice: while it is under way, a further tap does nothing. `busy` also ends when it fails. */
export function oneAtATime<Args extends unknown[]>(run: (...args: Args) => Promise<unknown>) {
  const busy = ref(false)
  async function act(...args: Args) {
    if (busy.value)
      return
    busy.value = true
    try {
      await run(...args)
    }
    finally {
      busy.value = false
    }
  }
  return Object.assign(act, { busy })
}
