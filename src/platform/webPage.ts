/** As people write an address: "www.example.com/tea". */
const BARE = /^[\w-]+(?:\.[\w-]+)+(?:[/?#:]|$)/

/** An address of the web. Whatever else a link may hold (a script, a file, another app) is none. */
export function webAddress(link: string) {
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
 * A framed page may run, but never replace the app. It gets no origin: wherever its links and redirects lead, even
 * to the app's own address, it doesn't reach the app's data.
 */
export const FRAME_RIGHTS = 'allow-downloads allow-forms allow-popups allow-scripts'

/** What the page in the frame posts to the app; nobody else is heard. */
export function onFrameMessage(frame: HTMLIFrameElement, told: (message: unknown) => void) {
  const heard = ({ source, data }: MessageEvent) => source === frame.contentWindow && told(data)
  addEventListener('message', heard)
  return () => removeEventListener('message', heard)
}
