import { defineStore } from 'pinia'
import { UNANSWERED } from '@/app/api/http'
import { perUserRef, storedRef } from '@/store/user'

/** By then the person has long seen what came of it. */
const DAY = 86_400_000

/** Stands for a text in the phone's storage. It is so short that hundreds of phone numbers share it. */
function shortHash(text: string) {
  let hash = 0x811C9DC5
  for (const letter of text)
    hash = Math.imul(hash ^ letter.codePointAt(0)!, 0x01000193)
  return (hash >>> 8).toString(36)
}

/** What was sent, by the things that it is about, for as long as its answer is missing. */
const useSent = defineStore('sent', () => {
  /** When it was sent, by the hash of the thing; outlives the app. */
  const unanswered = storedRef<Record<string, number>>('VLM_UNANSWERED', () => ({}))
  const underWay = perUserRef(() => new Map<string, Promise<boolean>>())
  const isRecent = (time: number) => Date.now() - time < DAY

  return {
    unanswered,
    underWay,
    /** When the first of them was sent that is still in doubt. */
    inDoubtSince: (things: string[]) => things.map(thing => unanswered.value[shortHash(thing)]).find(isRecent),
    note(things: string[], time?: number) {
      const hashes = things.map(shortHash)
      const others = Object.entries(unanswered.value).filter(([hash, time]) => !hashes.includes(hash) && isRecent(time))
      unanswered.value = Object.fromEntries([...others, ...time ? hashes.map(hash => [hash, time]) : []])
    },
  }
})

const mine = (about: string[]) => about.map(thing => `${$userInfo().id}/${thing}`)

/**
 * For what isn't over with its answer: until the result is called, whoever sends something about the same things is
 * asked first. That may be in an app that was closed meanwhile and has opened where it was.
 */
export function markUnanswered(about: string[]) {
  const things = mine(about)
  const { note } = useSent()
  note(things, Date.now())
  return () => note(things)
}

/**
 * For what must not happen twice because an answer was lost, a screen was left or the app was closed. Whoever sends
 * something about the same things waits for what is under way; if that succeeds, nothing more is sent. Where the
 * answer stays missing, `again` asks the person first. Undefined: it wasn't sent.
 *
 *     const order = await sendOnce([`goods/${id}`], () => $API.….http(form), () => ask('…'))
 */
export async function sendOnce<Answer>(about: string[], send: () => Promise<Answer>, again: () => Promise<boolean>): Promise<Answer | undefined> {
  const things = mine(about)
  const { underWay, inDoubtSince, note } = useSent()
  const earlier = things.map(thing => underWay.get(thing)).find(Boolean)
  if (earlier)
    return await earlier ? undefined : sendOnce(about, send, again)
  const inDoubt = inDoubtSince(things)
  if (inDoubt && !await again())
    return

  note(things, Date.now())
  const answer = send()
  const success = answer.then(Boolean, () => false)
  things.forEach(thing => underWay.set(thing, success))
  try {
    const found = await answer
    // Nothing was sent: what was in doubt before still is.
    note(things, found ? undefined : inDoubt)
    return found
  }
  catch (reason) {
    // What is refused now, as a seat that is taken, may be so because the earlier one arrived.
    if (reason !== UNANSWERED)
      note(things, inDoubt)
    throw reason
  }
  finally {
    things.forEach(thing => underWay.delete(thing))
  }
}
