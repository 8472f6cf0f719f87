/** Long enough for another app to come to the front. */
const PATIENCE = 2000

/**
 * Opens a link that belongs to another app. Nobody reports whether that app exists; but if it does, ours
 * disappears behind it.
 */
export function openApp(link: string) {
  return new Promise<void>((resolve, reject) => {
    const hidden = () => {
      if (document.hidden)
        end(resolve)
    }
    const timer = setTimeout(() => end(() => reject(new Error('No app opens this link'))), PATIENCE)
    function end(settle: () => void) {
      clearTimeout(timer)
      document.removeEventListener('visibilitychange', hidden)
      settle()
    }
    document.addEventListener('visibilitychange', hidden)
    open(link, '_self')
  })
}

/** In the phone's browser, beside the app. */
export const openInBrowser = (address: URL) => void open(address, '_blank', 'noopener')
