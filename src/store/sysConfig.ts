/*
 * Combines state of three lifetimes. Plain refs last as long as the store, `perUserRef` values go
 * back to their initial value whenever `useUser` counts a removal, and `storedRef` values do the
 * same but also survive a restart. The skin fits none of these: it is stored, yet stays when the
 * user signs out. Reading goes through computed getters, and the update functions assign to the
 * refs, which for a `storedRef` also writes to storage.
 */
import type { Position, ReceiveAddress } from '@/records/user'
import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { storage } from '@/platform/storage'
import { dataConfig } from './dataConfig'
import { perUserRef, storedRef } from './user'

const SKIN = 'VLM_SKIN'

type Skin = (typeof dataConfig.getSkinConfig)[number]
interface CityData { id: number | string, name: string }

/** The phone's state and position, and the user's choices for the whole app. */
export const useSysConfig = defineStore('sysConfig', () => {
  const splashscreenState = ref(false)
  const pushClientId = ref('')
  /** The user can sign in with the phone's own number. */
  const preLoginState = ref(false)
  /** In pixels. 0 while the keyboard is closed. */
  const keyboardHeight = ref(0)
  const networkType = ref('none')
  const currentPosition = storedRef<Partial<Position>>('VLM_CURRENT_POSITION', () => ({}))
  const currentCityData = perUserRef<CityData>(() => ({ id: '', name: '' }))
  // Read from storage at creation and again after `clear`. By then `keepOnly` has removed the key,
  // so the second reading gives undefined.
  const defaultReceiveAddress = storedRef<ReceiveAddress | undefined>('VLM_DEFAULT_RECEIVE_ADDRESS', () => undefined)
  const chooseReceiveAddress = perUserRef<ReceiveAddress | undefined>(() => undefined)
  // Read once, when the store is created. Without a stored skin, the first configured one applies.
  // `VLM_SKIN` is in `PHONE_DATA`, so signing out removes neither the stored value nor this one.
  const skin = ref(storage.get<Skin>(SKIN) ?? dataConfig.getSkinConfig[0])

  return {
    splashscreenState,
    pushClientId,
    preLoginState,
    keyboardHeight,
    networkType,
    currentPosition,
    currentCityData,
    defaultReceiveAddress,
    chooseReceiveAddress,
    skin,
    getSplashscreenState: computed(() => splashscreenState.value),
    getPushClientId: computed(() => pushClientId.value),
    getPreLoginState: computed(() => preLoginState.value),
    getKeyboardHeight: computed(() => keyboardHeight.value),
    getNetworkType: computed(() => networkType.value),
    getCurrentPosition: computed(() => currentPosition.value),
    getCurrentCityData: computed(() => currentCityData.value),
    getDefaultReceiveAddress: computed<Partial<ReceiveAddress>>(() => defaultReceiveAddress.value ?? {}),
    getChooseReceiveAddress: computed<Partial<ReceiveAddress>>(() => chooseReceiveAddress.value ?? {}),
    /** The delivery address of an order: the chosen one, or else the default one. */
    getReceiveAddress: computed<Partial<ReceiveAddress>>(() => chooseReceiveAddress.value ?? defaultReceiveAddress.value ?? {}),
    getSkin: computed(() => skin.value),
    updateSplashscreenState: (value: boolean) => void (splashscreenState.value = value),
    updatePushClientId: (value: string) => void (pushClientId.value = value),
    updatePreLoginState: (value: boolean) => void (preLoginState.value = value),
    updateKeyboardHeight: (value: number) => void (keyboardHeight.value = value),
    updateNetworkType: (value: string) => void (networkType.value = value),
    updateCurrentCityData: (value: CityData) => void (currentCityData.value = value),
    // Without an argument this drops the choice, and `getReceiveAddress` falls back to the default
    // address, or to `{}` if there is none.
    updateChooseReceiveAddress: (value?: ReceiveAddress) => void (chooseReceiveAddress.value = value),
    updateCurrentPosition: (value: Partial<Position>) => void (currentPosition.value = value),
    updateDefaultReceiveAddress: (value?: ReceiveAddress) => void (defaultReceiveAddress.value = value),
    // Has to write to storage itself, because `skin` is a plain ref without the storing setter of
    // `storedRef`.
    updateSkin(value: Skin) {
      storage.set(SKIN, value)
      skin.value = value
    },
  }
})
