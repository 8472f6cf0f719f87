import type { Device, Login } from '@/records/person'
import { ref } from 'vue'

/** Sends one sign-in at a time. After a success it stays busy until the screen shows again. */
export function useSignIn() {
  const isBusy = ref(false)
  const isClosed = useIsClosed()
  onShow(() => void (isBusy.value = false))
  onUnload(() => {
    // A chat account can't be used before it has a phone number.
    if ($token() && !$userInfo().mobile)
      $removeLoginStorage()
  })

  async function signIn(request: (device: Device) => Promise<Login>, enter: (reply: Login) => void = $inLogin) {
    if (isBusy.value)
      return
    isBusy.value = true
    try {
      const reply = await request({ uniUserId: $store.sysConfig.getPushClientId })
      // The user has closed the screen and stays signed out.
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
