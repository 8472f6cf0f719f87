/** An address without a protocol, such as "www.example.com/tea". */
const WITHOUT_PROTOCOL = /^[\w-]+(?:\.[\w-]+)+(?:[/?#:]|$)/

/** Returns undefined unless the link is an http or https address. */
export function parseWebAddress(link: string) {
  const words = link.trim()
  try {
    const url = new URL(WITHOUT_PROTOCOL.test(words) ? `https://${words}` : words)
    return /^https?:$/.test(url.protocol) ? url : undefined
  }
  catch {
    return undefined
  }
}

/**
 * The sandbox prevents a framed page from replacing the app. Most pages need `allow-same-origin` for their storage.
 * If the server has the same origin as the app, an uploaded page could then read the app's data.
 */
export function frameSandbox(server: string) {
  return `allow-downloads allow-forms allow-popups allow-scripts${new URL(server).origin === location.origin ? '' : ' allow-same-origin'}`
}

/** Reports messages from the page in the frame and ignores all others. */
export function onFrameMessage(frame: HTMLIFrameElement, listener: (message: unknown) => void) {
  const onMessage = ({ source, data }: MessageEvent) => source === frame.contentWindow && listener(data)
  addEventListener('message', onMessage)
  return () => removeEventListener('message', onMessage)
}
