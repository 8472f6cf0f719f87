/** Pixels that every phone can hold in a canvas. */
const MOST = 4096 * 4096

/** Which kind of moving picture the file holds; drawn anew it would stand still. */
async function movingKind(file: File) {
  const head = new TextDecoder('latin1').decode(await file.slice(0, 65_536).arrayBuffer())
  if (head.startsWith('GIF8'))
    return 'gif'
  if (head.startsWith('PNG', 1) && head.includes('acTL'))
    return 'png'
  return head.slice(8, 16) === 'WEBPVP8X' && head.charCodeAt(20) & 2 ? 'webp' : undefined
}

/**
 * The picture and nothing else: phones write into a photograph where it was taken, when and with what. Rejects
 * for a file that is no picture, whatever it is called.
 */
export async function stripMetadata(file: File) {
  const image = new Image()
  image.src = URL.createObjectURL(file)
  try {
    await image.decode()
    const kind = await movingKind(file)
    if (kind)
      return new File([file], `picture.${kind}`, { type: `image/${kind}` })

    const { naturalWidth, naturalHeight } = image
    const scale = Math.min(1, Math.sqrt(MOST / (naturalWidth * naturalHeight)))
    const canvas = document.createElement('canvas')
    canvas.width = Math.floor(naturalWidth * scale)
    canvas.height = Math.floor(naturalHeight * scale)
    canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height)
    // A photograph stays one; any other kind may be transparent, and becomes PNG where it can't be kept.
    const type = /jpe?g|hei[cf]/.test(file.type) ? 'image/jpeg' : file.type
    const blob = await new Promise<Blob | null>(done => canvas.toBlob(done, type, 0.9))
    canvas.width = 0
    return new File([blob!], `picture.${blob!.type.split('/')[1]}`, { type: blob!.type })
  }
  finally {
    URL.revokeObjectURL(image.src)
  }
}
