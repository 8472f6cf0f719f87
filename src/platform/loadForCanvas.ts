const TIMEOUT = 15_000

async function load(address: string) {
  const image = new Image()
  image.crossOrigin = 'anonymous'
  image.src = address
  await image.decode()
  return image
}

/** The cached reply may lack CORS headers, because the picture was loaded only for display. */
async function loadWithoutCache(address: string) {
  const reply = await fetch(address, { cache: 'reload', signal: AbortSignal.timeout(TIMEOUT) })
  const objectUrl = URL.createObjectURL(await reply.blob())
  return load(objectUrl).finally(() => URL.revokeObjectURL(objectUrl))
}

/** Loads a picture for a canvas that will be exported. Rejects if its server forbids this or takes too long. */
export function loadForCanvas(address: string) {
  const timeout = new Promise<never>((_, reject) => setTimeout(reject, TIMEOUT, new Error(`No answer from ${address}`)))
  return Promise.race([load(address).catch(() => loadWithoutCache(address)), timeout])
}
