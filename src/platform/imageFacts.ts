/** A picture's size in pixels, upright, as soon as its first bytes tell it; rejects when it can't be read. */
export function imageFacts(address: string) {
  return new Promise<{ width: number, height: number }>((resolve, reject) => {
    const image = new Image()
    let looking: ReturnType<typeof setInterval>
    const tell = () => {
      clearInterval(looking)
      const { naturalWidth: width, naturalHeight: height } = image
      return width ? resolve({ width, height }) : reject(new Error(`No picture at ${address}`))
    }
    looking = setInterval(() => image.naturalWidth && tell(), 30)
    image.onload = image.onerror = tell
    image.src = address
  })
}
