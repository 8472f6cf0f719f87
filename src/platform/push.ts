import type { PluginListenerHandle } from '@capacitor/core'
import { createUnsubscribe } from './createUnsubscribe'
import { registerService } from './registerService'

export interface PushMessage { payload?: { type?: string } }

export interface PushPlugin {
  getClientId: () => Promise<{ clientId: string }>
  addListener: (event: 'message', told: (message: PushMessage) => void) => Promise<PluginListenerHandle>
}

const push = registerService<PushPlugin>('Push')

/** By which the server finds this installation. */
export const pushClientId = async () => (await push.getClientId()).clientId
export const onPush = (told: (message: PushMessage) => void) => createUnsubscribe(push.addListener('message', told))
