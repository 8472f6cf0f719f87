import type { Device, Login } from '@/records/person'
import { ref } from 'vue'

/** Sends a sign-in once, however often it is asked for; only after a failure, or back on this screen, again. */
export function useSignIn() {
  const isBusy = ref(false)
  const isClosed = useIsClosed()
  onShow(() => void (isBusy.value = false))
  onUnload(() => {
    // A chat account without a phone number is no account yet.
    if ($token() && !$userInfo().mobile)
      $removeLoginStorage()
  })

  async function signIn(ask: (device: Device) => Promise<Login>, enter: (reply: Login) => void = $inLogin) {
    if (isBusy.value)
      return
    isBusy.value = true
    try {
      const reply = await ask({ uniUserId: $store.sysConfig.getPushClientId })
      // Whoever has left doesn't want to be signed in any more.
      if (!isClosed())
        enter(reply)
    }
    catch (reason) {
      isBusy.value = false
      throw reason
    }
  }

  return { isBusy, signIn }
}
