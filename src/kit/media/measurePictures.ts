import { readImageSize } from '@/platform/readImageSize'

/** A text waits no longer for its pictures, in ms. */
export const MEASURE_TIMEOUT = 250
/** More pictures don't fit on the first screen. The others load before the user scrolls to them. */
const FIRST_PICTURES = 3

/** Width divided by height of each picture, by address. 1 if measuring took too long. */
export const pictureRatios = new Map<string, number>()

/** Call it before a text appears with `<whole-img>`. Pictures that take longer to measure get a square place. */
export async function measurePictures(addresses: (string | undefined)[] = []) {
  const timeout = new Promise<void>(resolve => setTimeout(resolve, MEASURE_TIMEOUT))
  await Promise.all(addresses.slice(0, FIRST_PICTURES).map(async (address) => {
    // A square may be a picture that took too long.
    if (!address || (pictureRatios.get(address) ?? 1) !== 1)
      return
    const size = await Promise.race([readImageSize(address).catch(() => {}), timeout])
    pictureRatios.set(address, size ? size.width / size.height : 1)
  }))
}
