// A phone's clock may be wrong by hours, and a deadline with it: what counts is the server's.

/** Less than this may be the time that the reply was under way. */
const NOTICEABLE = 60_000
let ahead = 0

/** Every reply says when it was sent. */
export function syncClock(date?: string) {
  const difference = Date.parse(date ?? '') - Date.now()
  if (!Number.isNaN(difference))
    ahead = Math.abs(difference) > NOTICEABLE ? difference : 0
}

export const serverNow = () => Date.now() + ahead
