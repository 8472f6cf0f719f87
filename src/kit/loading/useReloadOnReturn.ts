/**
 * Reloads data when the user returns from a screen that may have changed it. Call the returned function just before you
 * open that screen. It passes its arguments to `load`.
 *
 *     const reloadOnReturn = useReloadOnReturn(orders.refresh)
 *     reloadOnReturn()
 *     $navigateToPage('/pages/…')
 */
export function useReloadOnReturn<Args extends unknown[]>(load: (...args: Args) => unknown) {
  let pending: Args | undefined
  onShow(async () => {
    const args = pending
    pending = undefined
    if (args)
      await load(...args)
  })
  return (...args: Args) => void (pending = args)
}
