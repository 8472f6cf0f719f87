import type { InjectionKey } from 'vue'
import type { VoicePlayer } from '@/kit/media/useAudioContext'

/** All calls of a list share one player. */
export const callPlayer: InjectionKey<VoicePlayer> = Symbol('callPlayer')
