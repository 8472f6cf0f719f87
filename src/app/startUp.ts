import { watch } from 'vue'
import { prepareCarrierLogin } from '@/platform/carrierLogin'
import { appVersion, isIos, readDevice } from '@/platform/device'
import { toast } from '@/platform/feedback'
import { onKeyboardHeight } from '@/platform/keyboard'
import { networkType, onNetworkChange } from '@/platform/network'
import { pushClientId } from '@/platform/push'
import { closeSplash } from '@/platform/splash'
import { watchTyping } from '@/platform/typing'
import { sendEvent } from '@/shell/bus'
import { preloadPanels, showPanel } from '@/shell/panels'
import { preloadTabs } from '@/shell/stack'
import { dialogs } from './dialogs'
import { listenToPushes } from './pushes'
import { resumeSession, watchExpiredUser } from './session'
import { watchShareCodes } from './shareCodes'

const ignoreErrors = (step: Promise<unknown>) => step.then(() => {}, () => {})

/** Shows a toast when the type of the network changes. */
function watchNetwork() {
  return onNetworkChange((type) => {
    const { getNetworkType, updateNetworkType } = $store.sysConfig
    if (type === 'none')
      toast('网络已断开')
    else if (type !== getNetworkType)
      toast(`已切换到${type}网络`)
    updateNetworkType(type)
  })
}

/** Replaces the stored skin with its current version. */
function refreshSkin() {
  const skins = $store.dataConfig.getSkinConfig
  $store.sysConfig.updateSkin(skins.find(({ name }) => name === $store.sysConfig.getSkin.name) ?? skins[0])
}

async function checkForUpdate() {
  // An iPhone installs apps only from the App Store.
  if (isIos())
    return
  const version = await $API.sysConfig.appNewVersion.http()
  // The server's version may be older: this replaces a faulty release.
  if (!version.v || version.v === $CONFIG.VERSION)
    return
  await showPanel('updateApp_panel', 'zoom-fade-out')
  sendEvent('updateAppParams', version)
}

/** Every request needs these facts, so they load before the first screen. */
export async function readDeviceFacts() {
  await readDevice().catch(() => {})
  $store.sysConfig.updateNetworkType(await networkType().catch(() => 'unknown'))
}

/** How long the splash screen waits for the server, in ms. */
const SPLASH_TIMEOUT = 4000

/** Prepares the app and closes the splash screen, even if a step fails or never ends. */
export async function startUp() {
  const stopFunctions: (() => void)[] = []
  stopFunctions.push(watchNetwork())
  prepareCarrierLogin().then(() => $store.sysConfig.updatePreLoginState(true), () => $store.sysConfig.updatePreLoginState(false))
  stopFunctions.push(watchTyping(), watchExpiredUser(), listenToPushes(), onKeyboardHeight($store.sysConfig.updateKeyboardHeight))

  const steps = [
    ignoreErrors(pushClientId().then($store.sysConfig.updatePushClientId)),
    ignoreErrors(appVersion().then(version => $CONFIG.VERSION = version)),
    ignoreErrors(resumeSession()),
  ]
  refreshSkin()
  // The splash screen would hide a dialog, for example about an expired session.
  const dialogOpened = new Promise<void>(resolve => watch(() => dialogs.length, () => resolve(), { once: true }))
  await Promise.race([Promise.all(steps), dialogOpened, new Promise(resolve => setTimeout(resolve, SPLASH_TIMEOUT))])

  closeSplash()
  void import('@/styles/icons.css')
  $store.sysConfig.updateSplashscreenState(true)
  void ignoreErrors(checkForUpdate())
  // Tabs load first, because the user needs them sooner.
  void preloadTabs().then(preloadPanels)

  stopFunctions.push(watchShareCodes())
  return () => stopFunctions.forEach(stop => stop())
}

/** Runs when the user taps the middle button of the tab bar. */
export function openPublishMenu() {
  if ($checkLogin())
    void showPanel('write_panel', 'slide-in-bottom')
}
