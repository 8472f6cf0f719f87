// Deadlines use the server's time, because a phone's clock may be wrong by hours.

/** In milliseconds. A smaller difference may come from a slow network. */
const TOLERANCE = 5000
/** The server's time minus the phone's time. */
let offset = 0

/**
 * Takes the date header of a reply. `sentAt` is the phone's time when the request was sent: a slow reply brings an old
 * date, so it only corrects a clock that is wrong by more than the reply took.
 */
export function syncClock(date: string | undefined, sentAt: number) {
  const difference = Date.parse(date ?? '') - Date.now()
  if (Math.abs(difference - offset) > Math.max(TOLERANCE, Date.now() - sentAt))
    offset = difference
}

export const serverNow = () => Date.now() + offset
