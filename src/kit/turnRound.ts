import type { Numeric } from '@/records/user'
import { unheardSoFar } from '@/app/api/http'

/**
 * For what the server turns round, such as whether somebody follows or likes something: a person who taps wants the
 * opposite of what they see. It may have come to that already: by a tap whose answer was lost, or before they signed
 * in here, where a stranger saw nothing of it. Then it stays so. Afterwards the state is read, or told in another way.
 *
 *     await turnRound(() => row.isFollow, () => readFollow(row), () => $API.….http(row))
 */
export async function turnRound(state: () => Numeric | boolean | undefined, read: () => Promise<unknown>, flip: () => Promise<unknown>, tell: () => unknown = read) {
  const isOn = () => Number(state() ?? 0) > 0
  const seen = isOn()
  if (unheardSoFar() || $store.user.getSession)
    await read()
  if (isOn() !== seen)
    return
  await flip()
  await tell()
}
