import { createApp } from 'vue'
import { $throw } from './app/errors'
import { setLocale } from './app/language'
import { installResponseCodes } from './app/responseCodes'
import { readDeviceFacts, startUp } from './app/startUp'
import AppRoot from './AppRoot.vue'
import { onHardwareBack } from './platform/lifecycle'
import { watchPictures } from './platform/pictures'
import { HOME, panels, routes } from './routes'
import { followAddress } from './shell/address'
import { pressBack } from './shell/backPress'
import { definePanels } from './shell/panels'
import { defineRoutes, top } from './shell/stack'
import './styles/index.css'

/** Brings the app up in the element: the screen of the address first, then what start-up checks. */
export async function openApp(element: Element) {
  setLocale('zh-CN')
  installResponseCodes()
  defineRoutes(routes)
  definePanels(panels)

  const app = createApp(AppRoot)
  app.config.errorHandler = $throw
  const rejected = (event: PromiseRejectionEvent) => {
    event.preventDefault()
    $throw(event.reason)
  }
  // As in a timer, where Vue doesn't hear of it.
  const failed = ({ error }: ErrorEvent) => $throw(error)
  addEventListener('unhandledrejection', rejected)
  addEventListener('error', failed)

  const stopFollowing = followAddress(HOME, pressBack)
  const stopListening = onHardwareBack(pressBack)
  const stopWatchingPictures = watchPictures()
  // Its code is on the way while the phone tells about itself; if it fails, the screen says so.
  void top.value!.definition.load().catch(() => {})
  await readDeviceFacts()
  app.mount(element)
  const stopWatching = await startUp()

  return async () => {
    stopWatching()
    stopListening()
    stopWatchingPictures()
    removeEventListener('unhandledrejection', rejected)
    removeEventListener('error', failed)
    app.unmount()
    await stopFollowing()
  }
}
