import type { InjectionKey } from 'vue'
import type { CallPlayer } from '@/kit/media/useAudioContext'

/** All calls of a list are heard through one player. */
export const callPlayer: InjectionKey<CallPlayer> = Symbol('callPlayer')
