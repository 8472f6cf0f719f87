const PATIENCE = 15_000

async function load(address: string) {
  const image = new Image()
  image.crossOrigin = 'anonymous'
  image.src = address
  await image.decode()
  return image
}

/** What the browser keeps may be an answer without leave for other origins, since the picture was only shown. */
async function loadAnew(address: string) {
  const reply = await fetch(address, { cache: 'reload', signal: AbortSignal.timeout(PATIENCE) })
  const own = URL.createObjectURL(await reply.blob())
  return load(own).finally(() => URL.revokeObjectURL(own))
}

/** A picture for a canvas that shall be exported; rejects when its server doesn't allow that or takes too long. */
export function loadForCanvas(address: string) {
  const late = new Promise<never>((_, reject) => setTimeout(reject, PATIENCE, new Error(`No answer from ${address}`)))
  return Promise.race([load(address).catch(() => loadAnew(address)), late])
}
