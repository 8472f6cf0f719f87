/** Milliseconds that another app may need to open. */
const TIMEOUT = 2000

/**
 * Opens a link of another app. Rejects if this app stays in the foreground, because then the other app isn't
 * installed.
 */
export function openApp(link: string) {
  return new Promise<void>((resolve, reject) => {
    const onVisibilityChange = () => {
      if (document.hidden)
        end(resolve)
    }
    const timer = setTimeout(() => end(() => reject(new Error('No app opens this link'))), TIMEOUT)
    function end(settle: () => void) {
      clearTimeout(timer)
      document.removeEventListener('visibilitychange', onVisibilityChange)
      settle()
    }
    document.addEventListener('visibilitychange', onVisibilityChange)
    open(link, '_self')
  })
}

export const openInBrowser = (address: URL) => void open(address, '_blank', 'noopener')
