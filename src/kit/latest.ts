import { ref } from 'vue'
import { changesSoFar } from '@/app/api/http'

/** What a question rejects with when a newer one has taken its place. */
export const REPLACED = Symbol('replaced')

/**
 * For every read and every price request: the same question still under way is joined, a newer question
 * replaces an older one, and an answer that comes too late is dropped (its promise rejects, like any
 * failure). Once something has been changed on the server, every question is a new one. `busy` speaks of the
 * newest question only, so it always ends.
 */
export function latest<Args extends unknown[], Answer>(call: (...args: Args) => Promise<Answer>) {
  let current: { question: string, answer: Promise<Answer> } | undefined
  const busy = ref(false)

  function ask(...args: Args): Promise<Answer> {
    const question = JSON.stringify([changesSoFar(), args])
    if (current?.question === question)
      return current.answer
    const turn = { question } as NonNullable<typeof current>
    const isCurrent = () => current === turn
    const end = () => {
      if (!isCurrent())
        return false
      current = undefined
      busy.value = false
      return true
    }
    busy.value = true
    current = turn
    turn.answer = (async () => call(...args))().then(
      answer => end() ? answer : Promise.reject(REPLACED),
      reason => Promise.reject(end() ? reason : REPLACED),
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
