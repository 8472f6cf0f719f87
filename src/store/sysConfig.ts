import type { Position, ReceiveAddress } from '@/records/user'
import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { storage } from '@/platform/storage'
import { dataConfig } from './dataConfig'
import { personal } from './user'

const POSITION = 'VLM_CURRENT_POSITION'
const DEFAULT_ADDRESS = 'VLM_DEFAULT_RECEIVE_ADDRESS'
const SKIN = 'VLM_SKIN'

export type Skin = (typeof dataConfig.getSkinConfig)[number]
export interface CityData { id: number | string, name: string }

/** The device, the position, and what the person has chosen for the whole app. */
export const useSysConfig = defineStore('sysConfig', () => {
  const splashscreenState = ref(false)
  const pushClientId = ref('')
  /** One-key sign-in is ready. */
  const preLoginState = ref(false)
  /** Of the soft keyboard, in pixels; 0 when closed. */
  const keyboardHeight = ref(0)
  const networkType = ref('none')
  const currentPosition = personal(() => storage.get<Partial<Position>>(POSITION) ?? {})
  const currentCityData = personal<CityData>(() => ({ id: '', name: '' }))
  const defaultReceiveAddress = personal(() => storage.get<ReceiveAddress>(DEFAULT_ADDRESS))
  const chooseReceiveAddress = personal<ReceiveAddress | undefined>(() => undefined)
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
    /** Where an order goes: the address chosen for it, else the default one. */
    getReceiveAddress: computed<Partial<ReceiveAddress>>(() => chooseReceiveAddress.value ?? defaultReceiveAddress.value ?? {}),
    getSkin: computed(() => skin.value),
    updateSplashscreenState: (value: boolean) => void (splashscreenState.value = value),
    updatePushClientId: (value: string) => void (pushClientId.value = value),
    updatePreLoginState: (value: boolean) => void (preLoginState.value = value),
    updateKeyboardHeight: (value: number) => void (keyboardHeight.value = value),
    updateNetworkType: (value: string) => void (networkType.value = value),
    updateCurrentCityData: (value: CityData) => void (currentCityData.value = value),
    updateChooseReceiveAddress: (value?: ReceiveAddress) => void (chooseReceiveAddress.value = value),
    updateCurrentPosition(value: Partial<Position>) {
      storage.set(POSITION, value)
      currentPosition.value = value
    },
    updateDefaultReceiveAddress(value?: ReceiveAddress) {
      storage.set(DEFAULT_ADDRESS, value ?? null)
      defaultReceiveAddress.value = value
    },
    updateSkin(value: Skin) {
      storage.set(SKIN, value)
      skin.value = value
    },
  }
})
