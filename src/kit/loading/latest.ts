import { ref } from 'vue'
import { changeCount } from '@/app/api/http'

/** The reason why a call rejects after a newer call has replaced it. */
export const REPLACED = Symbol('replaced')

interface Request<Reply> {
  /** The arguments as JSON. */
  key: string
  /** How often the app had changed data on the server when it sent the request. */
  changes: number
  /** The same object for calls with the same arguments, until one with others comes between. */
  series: object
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
  /** The newest request, also after it has ended. Its reply counts for earlier ones of its series, too. */
  let newest: Request<Reply> | undefined
  const busy = ref(false)

  function load(...args: Args): Promise<Reply> {
    const key = JSON.stringify(args)
    const changes = changeCount()
    if (current?.key === key && current.changes === changes)
      return current.reply
    const request = { key, changes, series: newest?.key === key ? newest.series : {} } as Request<Reply>

    /** Returns what the caller gets instead if the request was replaced. */
    function end() {
      if (newest !== request)
        return newest?.series === request.series ? newest.reply : Promise.reject(REPLACED)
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
