import { watch } from 'vue'
import { createPlayer } from '@/platform/audio'
import { prepareCarrierLogin } from '@/platform/carrierLogin'
import { readText, writeText } from '@/platform/clipboard'
import { appVersion, readDevice } from '@/platform/device'
import { toast } from '@/platform/feedback'
import { onKeyboardHeight } from '@/platform/keyboard'
import { onForeground } from '@/platform/lifecycle'
import { networkType, onNetworkChange } from '@/platform/network'
import { onPush, pushClientId } from '@/platform/push'
import { closeSplash } from '@/platform/splash'
import { watchTyping } from '@/platform/typing'
import { sendEvent } from '@/shell/bus'
import { fetchPanels, showPanel } from '@/shell/panels'
import { fetchTabs, stack, switchTab, top } from '@/shell/stack'
import { readAddressBook } from './addressBook'
import { UNANSWERED } from './api/http'
import { dialogs } from './dialogs'
import { reloadUser } from './person'
import { isWorkUnsaved } from './unsaved'

const isBound = () => !!$token() && !!$userInfo().mobile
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

/** When a closed screen has slid out of sight. */
const CLOSED = 500

const asked = (content: string) => $toolTipBox({ content, cancelVal: '继续编辑', confirmVal: '查看', stays: true }).then(() => true, () => false)

/** Somebody waits: from the mine tab on, a shop for home services comes to its calls at once, and whoever runs others to the choice among them. */
function showCalls() {
  switchTab('/pages/tabbar/mine')
  const { getSellerInfo, getStoreType, getStoreId } = $store.sellerManage
  if (getStoreId && Number(getStoreType) === 3)
    $navigateToPage('/pages/sellerManage/serve/order/index')
  else if (getSellerInfo.businessId)
    $navigateToPage('/pages/sellerManage/subject/list')
}

function listenToPushes() {
  const player = createPlayer()
  const play = (tone: string) => player.play(`/static/audio/${tone}.mp3`)
  return onPush(async (message) => {
    const type = message?.payload?.type
    if (type !== 'callout' && type !== 'order')
      return
    play(type)
    sendEvent(type)
    if (type === 'callout' && (!isWorkUnsaved() || await asked('收到新的服务呼叫。现在查看，已编辑的内容不会保留')))
      showCalls()
  })
}

const isSigningIn = () => stack.some(({ route }) => route.startsWith('pages/login/'))

/** Somebody whose session has run out is known here while they may sign in again or have unsaved work, and no longer. */
function watchLeftWork() {
  return watch(top, () => setTimeout(() => {
    if (!$token() && $userInfo().id && !isSigningIn() && !isWorkUnsaved())
      $store.user.leave()
  }, CLOSED))
}

/** The server knows where a person's orders go: whoever signs in here, or has changed it on another phone, finds it so. */
async function readDefaultAddress() {
  if (isBound())
    await readAddressBook()
}

function rematchSkin() {
  const skins = $store.dataConfig.getSkinConfig
  $store.sysConfig.updateSkin(skins.find(({ name }) => name === $store.sysConfig.getSkin.name) ?? skins[0])
}

async function checkForUpdate() {
  const version = await $API.sysConfig.appNewVersion.http()
  // Any difference counts, also an older version on the server: that is how a bad one is taken back.
  if (!version.v || version.v === $CONFIG.VERSION)
    return
  await showPanel('updateApp_panel', 'zoom-fade-out')
  sendEvent('updateAppParams', version)
}

const SHARE_CODE = /】(\S*)「/

/** A share code that a web page left in the clipboard opens its screen. */
function watchShareCodes() {
  /** Still in the clipboard, though the server has answered it: whoever comes back to the app needn't hear that each time. */
  let answered: string | undefined
  async function openSharedScreen() {
    if (!isBound() || !$userInfo().id)
      return
    const code = (await readText())?.match(SHARE_CODE)?.[1]
    if (code === undefined || code === answered)
      return
    try {
      const url = await $API.sysConfig.getAppPage.http({ code })
      await writeText('').catch(() => answered = code)
      $navigateToPage(url)
    }
    catch (reason) {
      // Whoever went to sign in first, or had no network, gets another try.
      if (reason && reason !== 'sure' && reason !== UNANSWERED)
        answered = code
    }
  }
  void openSharedScreen()
  return onForeground(openSharedScreen)
}

/** What every request goes by, so it is known before there is a screen that could send one. */
export async function readPhone() {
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
  stops.push(watchTyping(), watchLeftWork(), listenToPushes(), onKeyboardHeight($store.sysConfig.updateKeyboardHeight))
  stops.push(watch(() => $store.user.getSession, () => quietly(readDefaultAddress()), { immediate: true }))

  const steps = [
    quietly(pushClientId().then($store.sysConfig.updatePushClientId)),
    quietly(appVersion().then(version => $CONFIG.VERSION = version)),
  ]
  if (!isBound())
    $removeLoginStorage()
  else
    steps.push(quietly(reloadUser()))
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
  void fetchTabs().then(fetchPanels)

  stops.push(watchShareCodes())
  return () => stops.forEach(stop => stop())
}

/** The raised button between the tabs. */
export function openPublishMenu() {
  if ($checkLogin())
    void showPanel('write_panel', 'slide-in-bottom')
}
