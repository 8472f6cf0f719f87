/**
 * Loads again what somebody comes back to: `away()` just before opening the screen that may change it.
 */
export function useReturn(load: () => unknown) {
  let isAway = false
  onShow(() => {
    if (isAway)
      void load()
    isAway = false
  })
  return () => void (isAway = true)
}
