import { ref } from 'vue'
import { changeCount } from '@/app/api/http'

/** What a question rejects with when a newer one has taken its place. */
export const REPLACED = Symbol('replaced')

interface Turn<Answer> {
  question: string
  changes: number
  answer: Promise<Answer>
  /** The same question, asked anew because something has been changed since: its answer serves both. */
  again?: Turn<Answer>
}

/**
 * For every read and every price request: the same question still under way is joined, unless something has been
 * changed on the server since; a newer question replaces an older one, and an answer that comes too late is
 * dropped (its promise rejects, like any failure). `busy` speaks of the newest question only, so it always ends.
 */
export function latest<Args extends unknown[], Answer>(call: (...args: Args) => Promise<Answer>) {
  let current: Turn<Answer> | undefined
  const busy = ref(false)

  function ask(...args: Args): Promise<Answer> {
    const turn = { question: JSON.stringify(args), changes: changeCount() } as Turn<Answer>
    if (current?.question === turn.question) {
      if (current.changes === turn.changes)
        return current.answer
      current.again = turn
    }

    /** The answer that counts instead, if this one comes too late. */
    function end() {
      if (current !== turn)
        return turn.again?.answer ?? Promise.reject(REPLACED)
      drop()
    }
    current = turn
    busy.value = true
    turn.answer = (async () => call(...args))().then(
      answer => end() ?? answer,
      reason => end() ?? Promise.reject(reason),
    )
    return turn.answer
  }

  /** Forgets the question under way, as when its tab is left. */
  function drop() {
    current = undefined
    busy.value = false
  }

  return Object.assign(ask, { busy, drop })
}
