import { geocode } from '@/app/places'
import { toast } from '@/platform/feedback'
import { createUserCheck } from '@/store/user'

/**
 * Returns the coordinates of an address. Rejects with a reason, so that the failure doesn't count as a lost reply. It also
 * rejects if the user has signed out, because another one must not send the order.
 */
export async function locate(address: string) {
  const isSameUser = createUserCheck()
  const place = await geocode(address).catch(() => undefined)
  if (!isSameUser())
    return Promise.reject('signed out')
  if (!place) {
    toast('地图上找不到这个地址，请更换后重试')
    return Promise.reject('no such place')
  }
  return { lon: `${place.lon}`, lat: `${place.lat}` }
}
