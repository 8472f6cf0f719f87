import { App } from '@capacitor/app'
import { Capacitor } from '@capacitor/core'
import { Device } from '@capacitor/device'
import { version } from '../../package.json'
// Loads the browser part with the app, because the first screen waits for it.
import '@capacitor/device/dist/esm/web'

/** True in an installed app, false in any browser. */
export const isPhoneApp = () => Capacitor.isNativePlatform()
export const isAndroid = () => /android/i.test(navigator.userAgent)
export const isIos = () => Capacitor.getPlatform() === 'ios' || /iPhone|iPad|iPod/.test(navigator.userAgent)

const facts = { brand: '', model: '', system: '', platform: '', deviceId: '' }

export async function readDevice() {
  const [{ manufacturer, model, operatingSystem, osVersion }, { identifier }] = await Promise.all([Device.getInfo(), Device.getId()])
  const names: Record<string, string> = { android: 'Android', ios: 'iOS' }
  Object.assign(facts, {
    brand: manufacturer,
    model,
    system: `${names[operatingSystem] ?? operatingSystem} ${osVersion}`,
    platform: operatingSystem,
    deviceId: identifier,
  })
}

/** All fields are blank until `readDevice` has finished. */
export const deviceFacts = () => facts

/** Stored, because reading `innerWidth` can force a new layout and disturb scrolling. */
let [width, height] = [innerWidth, innerHeight]
addEventListener('resize', () => [width, height] = [innerWidth, innerHeight])

export const screenHeight = () => height
/** Uses the same breakpoints as the style sheet. */
function appWidth() {
  if (width >= 600 && height >= 600)
    return 430
  return width >= 560 && height < 600 ? 375 : width
}
/** The size of a layout unit in pixels. The app is 750 units wide. */
export const layoutUnit = () => appWidth() / 750

export function statusBarHeight() {
  const probe = document.body.appendChild(document.createElement('div'))
  probe.style.cssText = 'position: fixed; visibility: hidden; height: env(safe-area-inset-top)'
  const height = probe.offsetHeight
  probe.remove()
  return height
}

/** The version of the installed package, or of the build in a browser. */
export const appVersion = async () => isPhoneApp() ? (await App.getInfo()).version : version
