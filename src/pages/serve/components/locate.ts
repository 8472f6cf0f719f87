import { geocode } from '@/app/places'
import { toast } from '@/platform/feedback'

/** Finds an address on the map, in the server's format. The rejection has a reason, so that it doesn't count as a lost answer. */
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
