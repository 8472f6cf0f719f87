/** As people write an address: "www.example.com/tea". */
const BARE = /^[\w-]+(?:\.[\w-]+)+(?:[/?#:]|$)/

/** An address of the web. Whatever else a link may hold (a script, a file, another app) is none. */
export function parseWebAddress(link: string) {
  const words = link.trim()
  try {
    const url = new URL(BARE.test(words) ? `https://${words}` : words)
    return /^https?:$/.test(url.protocol) ? url : undefined
  }
  catch {
    return undefined
  }
}

/**
 * A framed page may run, but never replace the app. Most stay blank without a storage of their own, which takes an
 * origin. But where the server shares the app's address, other people's files lie there, too: a page whose links and
 * redirects lead to them would reach the app's data.
 */
export function frameSandbox(server: string) {
  return `allow-downloads allow-forms allow-popups allow-scripts${new URL(server).origin === location.origin ? '' : ' allow-same-origin'}`
}

/** What the page in the frame posts to the app; nobody else is heard. */
export function onFrameMessage(frame: HTMLIFrameElement, told: (message: unknown) => void) {
  const heard = ({ source, data }: MessageEvent) => source === frame.contentWindow && told(data)
  addEventListener('message', heard)
  return () => removeEventListener('message', heard)
}
