/** A picture's size in pixels, upright; rejects when it can't be read. */
export async function imageFacts(address: string) {
  const image = new Image()
  image.src = address
  await image.decode()
  return { width: image.naturalWidth, height: image.naturalHeight }
}
