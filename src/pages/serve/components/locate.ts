import type { Point } from '@/app/places'
import { geocode } from '@/app/places'
import { toast } from '@/platform/feedback'

let last: { address: string, point: Promise<Point> } | undefined

/**
 * Where somebody lives, in the server's words. Asked again for the same address, it needn't look. When the map
 * doesn't know it the person is told; the rejection has a reason, since nothing has been sent to the server.
 */
export async function locate(address: string) {
  if (last?.address !== address)
    last = { address, point: geocode(address) }
  try {
    const { lon, lat } = await last.point
    return { lon: `${lon}`, lat: `${lat}` }
  }
  catch {
    if (last.address === address)
      last = undefined
    toast('地图上找不到这个地址，请更换后重试')
    return Promise.reject('no such place')
  }
}
