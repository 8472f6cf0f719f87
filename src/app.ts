/*
 * Builds the Vue app, connects it to the device and the address, and gives back a function that
 * undoes this. Language, response codes, routes and panels are registered first, then error
 * handlers and listeners, and only then is the app mounted. Errors from Vue, from rejected
 * promises and from window events all end in $throw.
 */
import { createApp } from 'vue'
import { $throw } from './app/errors'
import { setLocale } from './app/language'
import { installResponseCodes } from './app/responseCodes'
import { readDeviceFacts, startUp } from './app/startUp'
import AppRoot from './AppRoot.vue'
import { onHardwareBack } from './platform/lifecycle'
import { markBrokenPictures } from './platform/markBrokenPictures'
import { HOME, panels, routes } from './routes'
import { followAddress } from './shell/address'
import { pressBack } from './shell/backPress'
import { definePanels } from './shell/panels'
import { defineRoutes, top } from './shell/stack'
import './platform/doubleTap'
import './styles/index.css'

/** Starts the app in the element. The returned function stops it. */
export async function openApp(element: Element) {
  setLocale('zh-CN')
  installResponseCodes()
  defineRoutes(routes)
  definePanels(panels)

  const app = createApp(AppRoot)
  app.config.errorHandler = $throw
  const onRejection = (event: PromiseRejectionEvent) => {
    // Stops the browser from also reporting the rejection in its console, as $throw handles it.
    event.preventDefault()
    $throw(event.reason)
  }
  // Vue's error handler doesn't see errors in timers.
  const onError = ({ error }: ErrorEvent) => $throw(error)
  addEventListener('unhandledrejection', onRejection)
  addEventListener('error', onError)

  // The address and the hardware button share pressBack, so both ways of going back behave alike.
  // The stack must hold a screen before top.value! is read below.
  const stopFollowingAddress = followAddress(HOME, pressBack)
  const stopBackButton = onHardwareBack(pressBack)
  const stopWatchingPictures = markBrokenPictures()
  // Starts to load the first screen's code. If that fails, the screen shows an error.
  void top.value!.definition.load().catch(() => {})
  // Mounting waits for this, so components can count on the device facts from their first render.
  await readDeviceFacts()
  app.mount(element)
  const stopServices = await startUp()

  // Callers must await this: it resolves only after the address is no longer followed.
  return async () => {
    stopServices()
    stopBackButton()
    stopWatchingPictures()
    removeEventListener('unhandledrejection', onRejection)
    removeEventListener('error', onError)
    app.unmount()
    await stopFollowingAddress()
  }
}
