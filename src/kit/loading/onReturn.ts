import { useReloadOnReturn } from './useReloadOnReturn'

/** Reloads data each time the user returns to this screen. */
export function onReturn(load: () => unknown) {
  const reloadOnReturn = useReloadOnReturn(load)
  onHide(() => reloadOnReturn())
}
