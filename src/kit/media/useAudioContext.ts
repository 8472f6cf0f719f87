import type { Numeric } from '@/records/user'
import { onScopeDispose, reactive, watch } from 'vue'
import { sameId } from '@/app/api/readers'
import { useScreenVisible } from '@/kit/screen/useScreenVisible'
import { createPlayer } from '@/platform/audio'

export type AudioContext = ReturnType<typeof useAudioContext>['audioContext']

/** The one player of a screen on which several recordings can be heard, and what it is doing; `loaded` tells which one it holds. */
function usePlayer<Loaded extends object>(loaded: Loaded) {
  const audioContext = reactive({
    ...loaded,
    isPaly: 'stop' as 'play' | 'pause' | 'stop' | 'end',
    /** In seconds. */
    duration: 0,
    currentTime: 0,
    /** How much of it has been heard. */
    percent: 0,
  })
  const over = (isPaly: 'stop' | 'end') => () => void Object.assign(audioContext, { currentTime: 0, percent: 0, isPaly })

  const player = createPlayer({
    play: () => audioContext.isPaly = 'play',
    pause: () => audioContext.isPaly = 'pause',
    stop: over('stop'),
    ended: over('end'),
    canplay: () => audioContext.duration = player.duration,
    timeupdate() {
      const { currentTime, duration } = player
      Object.assign(audioContext, { currentTime, percent: duration ? Math.round(currentTime / duration * 100) : 0 })
    },
  })
  // Nobody hears on another screen, or in the background, what they left here.
  watch(useScreenVisible(), isSeen => isSeen || player.pause())
  onScopeDispose(player.destroy)
  return { audioContext, player }
}

/** Recordings known by their place, as in a text that stays as it is. */
export function useAudioContext() {
  const { audioContext, player } = usePlayer({
    /** The place of the recording last tapped; blank before the first one. */
    listIndex: '' as number | '',
  })

  /** Whatever plays is silenced first; the next tap plays the recording that was tapped last. */
  function playAudio({ url }: { url: string }, index: number) {
    const isPlaying = audioContext.isPaly === 'play'
    if (isPlaying)
      player.pause()
    audioContext.listIndex = index
    player.load(url)
    if (!isPlaying)
      player.play()
  }

  return { audioContext, playAudio, stopAudio: player.stop }
}

export type VoicePlayer = ReturnType<typeof useVoicePlayer>

/** Recordings known by their ids, as in a list that may change meanwhile. A tap on what plays pauses it; any other one takes over. */
export function useVoicePlayer() {
  const { audioContext, player } = usePlayer({
    /** Of the recording last tapped: mostly a call for a service. */
    callId: '' as Numeric,
  })

  function voicePlay({ id, serSound }: { id: Numeric, serSound?: string }) {
    const isLoaded = sameId(id, audioContext.callId)
    if (isLoaded && audioContext.isPaly === 'play')
      return player.pause()
    // Another one begins at its beginning, though it may have the same sound.
    if (!isLoaded)
      player.stop()
    audioContext.callId = id
    if (serSound)
      player.play(serSound)
  }

  return { audioContext, voicePlay, stop: player.stop }
}
