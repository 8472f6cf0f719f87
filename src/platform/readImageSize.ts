/** One timer checks all pictures whose size is still unknown. */
const pendingChecks = new Set<() => void>()
let timer: ReturnType<typeof setInterval> | undefined
const runChecks = () => pendingChecks.forEach(check => check())

const TIME_LIMIT = 15_000

/** Returns a picture's size in pixels before the whole picture has loaded. Rejects if that fails or takes too long. */
export function readImageSize(address: string) {
  return new Promise<{ width: number, height: number }>((resolve, reject) => {
    const image = new Image()
    const check = (isTimeout?: unknown) => {
      const { naturalWidth: width, naturalHeight: height, complete } = image
      if (!width && !complete && !isTimeout)
        return
      pendingChecks.delete(check)
      if (!pendingChecks.size)
        timer = clearInterval(timer) as undefined
      return width ? resolve({ width, height }) : reject(new Error(`No picture at ${address}`))
    }
    image.onload = image.onerror = check
    image.src = address
    setTimeout(check, TIME_LIMIT, true)
    pendingChecks.add(check)
    timer ??= setInterval(runChecks, 30)
  })
}
