import { ref } from 'vue'
import { changeCount } from '@/app/api/http'

/** The reason why a call rejects after a newer call has replaced it. */
export const REPLACED = Symbol('replaced')

interface Request<Reply> {
  /** The arguments as JSON. */
  key: string
  /** How often the app had changed data on the server when it sent the request. */
  changes: number
  reply: Promise<Reply>
}

/**
 * Wraps a read so that a stale reply never arrives: a call with new arguments replaces the earlier one, which rejects
 * with `REPLACED`. Calls with the same arguments share one request, unless data has changed on the server since.
 *
 *     const loadPrice = latest((form: Form) => $API.….http(form))
 *     const price = await loadPrice(form) // `loadPrice.busy` is true meanwhile
 */
export function latest<Args extends unknown[], Reply>(call: (...args: Args) => Promise<Reply>) {
  /** The newest request while it is pending. */
  let current: Request<Reply> | undefined
  /** The newest request, also after it has ended. Its reply counts for earlier ones with the same arguments, too. */
  let newest: Request<Reply> | undefined
  const busy = ref(false)

  function load(...args: Args): Promise<Reply> {
    const request = { key: JSON.stringify(args), changes: changeCount() } as Request<Reply>
    if (current?.key === request.key && current.changes === request.changes)
      return current.reply

    /** Returns what the caller gets instead if the request was replaced. */
    function end() {
      if (newest !== request)
        return newest?.key === request.key ? newest.reply : Promise.reject(REPLACED)
      current = undefined
      busy.value = false
    }
    current = newest = request
    busy.value = true
    request.reply = (async () => call(...args))().then(
      reply => end() ?? reply,
      reason => end() ?? Promise.reject(reason),
    )
    return request.reply
  }

  /** Makes the pending call reject with `REPLACED`, for example when the user leaves its tab. */
  function cancel() {
    current = newest = undefined
    busy.value = false
  }

  return Object.assign(load, { busy, cancel })
}
