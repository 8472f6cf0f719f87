import { App } from '@capacitor/app'
import { Capacitor } from '@capacitor/core'
import { Device } from '@capacitor/device'
import { version } from '../../package.json'
// A browser's half comes with the app: no screen is drawn before it has answered.
import '@capacitor/device/dist/esm/web'

/** Installed as an app; false in a browser, also in a phone's. */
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

/** Blank until the device has been read. */
export const deviceFacts = () => facts

/** Kept, since a browser lays out the whole page anew to answer: in the middle of a scroll, that shows. */
let [width, height] = [innerWidth, innerHeight]
addEventListener('resize', () => [width, height] = [innerWidth, innerHeight])

export const screenHeight = () => height
/** The same cases as in the style sheet: upright, sideways, and the column of a large window. */
function appWidth() {
  if (width >= 600 && height >= 600)
    return 430
  return width >= 560 && height < 600 ? 375 : width
}
/** Pixels of one of the 750 layout units. */
export const layoutUnit = () => appWidth() / 750

export function statusBarHeight() {
  const probe = document.body.appendChild(document.createElement('div'))
  probe.style.cssText = 'position: fixed; visibility: hidden; height: env(safe-area-inset-top)'
  const height = probe.offsetHeight
  probe.remove()
  return height
}

/** Of the installed package; a web page is as old as its build. */
export const appVersion = async () => isPhoneApp() ? (await App.getInfo()).version : version
