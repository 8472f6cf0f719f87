// Deadlines use the server's time, because a phone's clock may be wrong by hours.

/** In milliseconds. A smaller difference may come from a slow reply. */
const MIN_DIFFERENCE = 60_000
/** The server's time minus the phone's time. */
let offset = 0

/** Takes the date header of a reply. */
export function syncClock(date?: string) {
  const difference = Date.parse(date ?? '') - Date.now()
  if (!Number.isNaN(difference))
    offset = Math.abs(difference) > MIN_DIFFERENCE ? difference : 0
}

export const serverNow = () => Date.now() + offset
