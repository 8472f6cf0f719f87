import { defineStore } from 'pinia'
import { UNANSWERED } from '@/app/api/http'
import { createScreenCheck } from '@/shell/stack'
import { createUserCheck, perUserRef, storedRef } from '@/store/user'

/** The user is asked for a day after a lost reply. Later, the user knows whether the request was carried out. */
const DAY = 86_400_000

/** Keeps names and phone numbers out of the phone's storage. The hash is short on purpose: hundreds of phone numbers share it, so it reveals none. */
function shortHash(text: string) {
  let hash = 0x811C9DC5
  for (const letter of text)
    hash = Math.imul(hash ^ letter.codePointAt(0)!, 0x01000193)
  return (hash >>> 8).toString(36)
}

/** Requests without a reply. A key names a user and the thing that the request is about. */
const useSentRequests = defineStore('sent', () => {
  /** The time of each request, by the hash of its key. It is stored on the phone. */
  const unanswered = storedRef<Record<string, number>>('VLM_UNANSWERED', () => ({}))
  /** The pending requests by key. Each resolves to whether it has succeeded. */
  const pending = perUserRef(() => new Map<string, Promise<boolean>>())
  const isRecent = (time: number) => Date.now() - time < DAY

  return {
    unanswered,
    pending,
    unansweredSince: (keys: string[]) => keys.map(key => unanswered.value[shortHash(key)]).find(isRecent),
    /** Marks the keys as unanswered since this time. Without a time, it removes the mark. */
    setUnanswered(keys: string[], time?: number) {
      const hashes = keys.map(shortHash)
      const others = Object.entries(unanswered.value).filter(([hash, time]) => !hashes.includes(hash) && isRecent(time))
      unanswered.value = Object.fromEntries([...others, ...time ? hashes.map(hash => [hash, time]) : []])
    },
  }
})

const withUserId = (ids: string[]) => ids.map(id => `${$userInfo().id}/${id}`)

/**
 * Marks these ids as unanswered until the returned function is called. Meanwhile, `sendOnce` asks the user before it sends
 * a request about them, also after a restart of the app.
 */
export function markUnanswered(ids: string[]) {
  const keys = withUserId(ids)
  const { setUnanswered } = useSentRequests()
  setUnanswered(keys, Date.now())
  return () => setUnanswered(keys)
}

/**
 * Sends a request that must not be carried out twice, such as an order. `ids` name the things that it is about.
 *
 *     const order = await sendOnce([`goods/${id}`], () => $API.….http(form), () => ask('…'))
 *
 * If a request about the same things is pending, it waits for that one and sends nothing if it succeeds. If the reply to
 * an earlier request was lost, `confirm` asks the user first. It returns undefined if it sent nothing.
 *
 * It rejects and sends nothing if the user leaves the screen while it waits or asks, because another user may have signed in.
 *
 * `unansweredIds`: after a lost reply to a request with one of these ids, it asks before the next one, whatever that is about.
 */
export async function sendOnce<Reply>(ids: string[], send: () => Promise<Reply>, confirm: () => Promise<boolean>, unansweredIds = ids): Promise<Reply | undefined> {
  const [keys, unansweredKeys] = [withUserId(ids), withUserId(unansweredIds)]
  const { pending, unansweredSince, setUnanswered } = useSentRequests()
  const [isStillHere, isSameUser] = [createScreenCheck(), createUserCheck()]
  const rejectIfLeft = async () => (isStillHere() && isSameUser()) || Promise.reject(UNANSWERED)

  const earlier = keys.map(key => pending.get(key)).find(Boolean)
  if (earlier) {
    if (await earlier)
      return
    await rejectIfLeft()
    return sendOnce(ids, send, confirm, unansweredIds)
  }
  const earlierTime = unansweredSince(unansweredKeys)
  if (earlierTime) {
    if (!await confirm())
      return
    await rejectIfLeft()
  }

  setUnanswered(unansweredKeys, Date.now())
  const request = send()
  const success = request.then(Boolean, () => false)
  keys.forEach(key => pending.set(key, success))
  try {
    const reply = await request
    // Without a reply, `send` has sent nothing: the earlier request stays unanswered.
    setUnanswered(unansweredKeys, reply ? undefined : earlierTime)
    return reply
  }
  catch (reason) {
    // The server may refuse this request because it has carried out the earlier one, for example if a seat is taken.
    setUnanswered(unansweredKeys, reason === UNANSWERED ? Date.now() : earlierTime)
    throw reason
  }
  finally {
    keys.forEach(key => pending.delete(key))
  }
}
