/** Those whose first bytes are still to come, looked at together: a list asks for many at once. */
const awaited = new Set<() => void>()
let looking: ReturnType<typeof setInterval> | undefined
const look = () => awaited.forEach(tell => tell())

const TIME_LIMIT = 15_000

/** A picture's size in pixels, upright, as soon as its first bytes tell it; rejects when it can't be read or takes too long. */
export function readImageSize(address: string) {
  return new Promise<{ width: number, height: number }>((resolve, reject) => {
    const image = new Image()
    const tell = (isOver?: unknown) => {
      const { naturalWidth: width, naturalHeight: height, complete } = image
      if (!width && !complete && !isOver)
        return
      awaited.delete(tell)
      if (!awaited.size)
        looking = clearInterval(looking) as undefined
      return width ? resolve({ width, height }) : reject(new Error(`No picture at ${address}`))
    }
    image.onload = image.onerror = tell
    image.src = address
    setTimeout(tell, TIME_LIMIT, true)
    awaited.add(tell)
    looking ??= setInterval(look, 30)
  })
}
