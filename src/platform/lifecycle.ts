import { App } from '@capacitor/app'
import { isPhoneApp } from './device'
import { stopListening } from './listening'

/** Told whenever the app goes to the background (false) or comes back. */
export const onActive = (told: (isActive: boolean) => void) => stopListening(App.addListener('appStateChange', ({ isActive }) => told(isActive)))

/** Each time the app comes back to the front. */
export const onForeground = (run: () => void) => onActive(isActive => isActive && run())

/** The phone's own back key. */
export const onHardwareBack = (run: () => void) => stopListening(App.addListener('backButton', run))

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
