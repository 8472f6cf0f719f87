/*
 * Reads the id of this client from the `Push` plugin and passes its messages to listeners, whose
 * pending handles go through `createUnsubscribe`.
 */
import type { PluginListenerHandle } from '@capacitor/core'
import { createUnsubscribe } from './createUnsubscribe'
import { registerService } from './registerService'

/**
 * A message may lack `payload` or its `type`, so listeners must check both.
 */
export interface PushMessage { payload?: { type?: string } }

export interface PushPlugin {
  getClientId: () => Promise<{ clientId: string }>
  addListener: (event: 'message', listener: (message: PushMessage) => void) => Promise<PluginListenerHandle>
}

const push = registerService<PushPlugin>('Push')

/** The server sends messages to this id. */
export const pushClientId = async () => (await push.getClientId()).clientId
export const onPush = (listener: (message: PushMessage) => void) => createUnsubscribe(push.addListener('message', listener))
