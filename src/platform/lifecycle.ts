import { App } from '@capacitor/app'
import { createUnsubscribe } from './createUnsubscribe'
import { isPhoneApp } from './device'

/** Reports false when the app goes to the background, and true when it returns. */
export const onActiveChange = (listener: (isActive: boolean) => void) => createUnsubscribe(App.addListener('appStateChange', ({ isActive }) => listener(isActive)))

export const onForeground = (run: () => void) => onActiveChange(isActive => isActive && run())

export const onHardwareBack = (run: () => void) => createUnsubscribe(App.addListener('backButton', run))

/** Closes the installed app, except on iPhones, which don't allow it. A browser calls `leaveInBrowser`. */
export function quitApp(leaveInBrowser: () => void) {
  if (isPhoneApp())
    App.exitApp().catch(() => {})
  else
    leaveInBrowser()
}

/** Reloads the app and closes all screens. */
export function restartApp() {
  location.replace(location.pathname + location.search)
}

/** Reloads the current screen with the latest code, if the server can be reached. */
export async function reloadApp() {
  const { ok } = await fetch(location.pathname, { cache: 'no-store' })
  if (ok)
    location.reload()
}
