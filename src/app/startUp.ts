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

const quietly = (step: Promise<unknown>) => step.then(() => {}, () => {})

/** Says when the network comes, goes or changes its kind. */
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

function rematchSkin() {
  const skins = $store.dataConfig.getSkinConfig
  $store.sysConfig.updateSkin(skins.find(({ name }) => name === $store.sysConfig.getSkin.name) ?? skins[0])
}

/** An iPhone installs apps from the store only. */
async function checkForUpdate() {
  if (isIos())
    return
  const version = await $API.sysConfig.appNewVersion.http()
  // Any difference counts, also an older version on the server: that is how a bad one is taken back.
  if (!version.v || version.v === $CONFIG.VERSION)
    return
  await showPanel('updateApp_panel', 'zoom-fade-out')
  sendEvent('updateAppParams', version)
}

/** What every request goes by, so it is known before there is a screen that could send one. */
export async function readDeviceFacts() {
  await readDevice().catch(() => {})
  // A network whose type can't be read may still be there: the requests will tell.
  $store.sysConfig.updateNetworkType(await networkType().catch(() => 'unknown'))
}

/** How long the splash screen waits for a server that doesn't answer. */
const PATIENCE = 4000

/** From the splash screen to a usable app. Nothing that fails or hangs here may keep the splash screen open. */
export async function startUp() {
  const stops: (() => void)[] = []
  stops.push(watchNetwork())
  prepareCarrierLogin().then(() => $store.sysConfig.updatePreLoginState(true), () => $store.sysConfig.updatePreLoginState(false))
  stops.push(watchTyping(), watchExpiredUser(), listenToPushes(), onKeyboardHeight($store.sysConfig.updateKeyboardHeight))

  const steps = [
    quietly(pushClientId().then($store.sysConfig.updatePushClientId)),
    quietly(appVersion().then(version => $CONFIG.VERSION = version)),
    quietly(resumeSession()),
  ]
  rematchSkin()
  // A question, as whether to sign in again, waits for an answer: the person has to see it.
  const asked = new Promise<void>(resolve => watch(() => dialogs.length, () => resolve(), { once: true }))
  await Promise.race([Promise.all(steps), asked, new Promise(resolve => setTimeout(resolve, PATIENCE))])

  closeSplash()
  // Their places are kept: nobody waits for them.
  void import('@/styles/icons.css')
  $store.sysConfig.updateSplashscreenState(true)
  void quietly(checkForUpdate())
  // One after the other: on a slow line, the tab that is tapped first would wait for all of them.
  void preloadTabs().then(preloadPanels)

  stops.push(watchShareCodes())
  return () => stops.forEach(stop => stop())
}

/** The raised button between the tabs. */
export function openPublishMenu() {
  if ($checkLogin())
    void showPanel('write_panel', 'slide-in-bottom')
}
