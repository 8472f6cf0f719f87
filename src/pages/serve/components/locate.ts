import { geocode } from '@/app/places'
import { toast } from '@/platform/feedback'

/** Returns the coordinates of an address. Rejects with a reason, so that the failure doesn't count as a lost reply. */
export async function locate(address: string) {
  try {
    const { lon, lat } = await geocode(address)
    return { lon: `${lon}`, lat: `${lat}` }
  }
  catch {
    toast('地图上找不到这个地址，请更换后重试')
    return Promise.reject('no such place')
  }
}
