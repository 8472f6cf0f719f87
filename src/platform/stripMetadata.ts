/** The largest canvas that every phone supports. */
const MAX_PIXELS = 4096 * 4096

/** Returns the format of an animated picture. Drawing it on a canvas would remove the animation. */
async function animatedFormat(file: File) {
  const head = new TextDecoder('latin1').decode(await file.slice(0, 65_536).arrayBuffer())
  if (head.startsWith('GIF8'))
    return 'gif'
  if (head.startsWith('PNG', 1) && head.includes('acTL'))
    return 'png'
  return head.slice(8, 16) === 'WEBPVP8X' && head.charCodeAt(20) & 2 ? 'webp' : undefined
}

/**
 * Removes the place, the time and the camera from a photo by drawing it again. Rejects if the file isn't a picture.
 */
export async function stripMetadata(file: File) {
  const image = new Image()
  image.src = URL.createObjectURL(file)
  try {
    await image.decode()
    const format = await animatedFormat(file)
    if (format)
      return new File([file], `picture.${format}`, { type: `image/${format}` })

    const { naturalWidth, naturalHeight } = image
    const scale = Math.min(1, Math.sqrt(MAX_PIXELS / (naturalWidth * naturalHeight)))
    const canvas = document.createElement('canvas')
    canvas.width = Math.floor(naturalWidth * scale)
    canvas.height = Math.floor(naturalHeight * scale)
    canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height)
    // Other formats may be transparent. The browser saves them as PNG if it can't write their format.
    const type = /jpe?g|hei[cf]/.test(file.type) ? 'image/jpeg' : file.type
    const blob = await new Promise<Blob | null>(done => canvas.toBlob(done, type, 0.9))
    canvas.width = 0
    return new File([blob!], `picture.${blob!.type.split('/')[1]}`, { type: blob!.type })
  }
  finally {
    URL.revokeObjectURL(image.src)
  }
}
