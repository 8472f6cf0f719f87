import type { PluginListenerHandle } from '@capacitor/core'
import { stopListening } from './listening'
import { service } from './service'

export interface PushMessage { payload?: { type?: string } }

export interface PushPlugin {
  getClientId: () => Promise<{ clientId: string }>
  addListener: (event: 'message', told: (message: PushMessage) => void) => Promise<PluginListenerHandle>
}

const push = service<PushPlugin>('Push')

/** By which the server finds this installation. */
export const pushClientId = async () => (await push.getClientId()).clientId
export const onPush = (told: (message: PushMessage) => void) => stopListening(push.addListener('message', told))
