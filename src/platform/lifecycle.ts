import { App } from '@capacitor/app'
import { createUnsubscribe } from './createUnsubscribe'
import { isPhoneApp } from './device'

/** Told whenever the app goes to the background (false) or comes back. */
export const onActiveChange = (told: (isActive: boolean) => void) => createUnsubscribe(App.addListener('appStateChange', ({ isActive }) => told(isActive)))

/** Each time the app comes back to the front. */
export const onForeground = (run: () => void) => onActiveChange(isActive => isActive && run())

/** The phone's own back key. */
export const onHardwareBack = (run: () => void) => createUnsubscribe(App.addListener('backButton', run))

/** Only an installed app can end itself, and on an iPhone not even that; in a browser, `leave` is what comes closest. */
export function quitApp(leave: () => void) {
  if (isPhoneApp())
    App.exitApp().catch(() => {})
  else
    leave()
}

/** As if it had just been opened: no screen stays. */
export function restartApp() {
  location.replace(location.pathname + location.search)
}

/** The same screen with the app's present code, unless there is no way to get that. */
export async function reloadApp() {
  const { ok } = await fetch(location.pathname, { cache: 'no-store' })
  if (ok)
    location.reload()
}
