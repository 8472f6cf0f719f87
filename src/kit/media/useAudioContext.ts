import type { Numeric } from '@/records/common'
import { onScopeDispose, reactive, watch } from 'vue'
import { sameId } from '@/app/api/readers'
import { useScreenVisible } from '@/kit/screen/useScreenVisible'
import { createPlayer } from '@/platform/audio'

export type AudioContext = ReturnType<typeof useAudioContext>['audioContext']

/** One player for all recordings of a screen. `loaded` identifies the loaded recording. */
function usePlayer<Loaded extends object>(loaded: Loaded) {
  const audioContext = reactive({
    ...loaded,
    isPaly: 'stop' as 'play' | 'pause' | 'stop' | 'end',
    /** In seconds. */
    duration: 0,
    currentTime: 0,
    /** The played part, from 0 to 100. */
    percent: 0,
  })
  const resetTo = (isPaly: 'stop' | 'end') => () => void Object.assign(audioContext, { currentTime: 0, percent: 0, isPaly })

  const player = createPlayer({
    play: () => audioContext.isPaly = 'play',
    pause: () => audioContext.isPaly = 'pause',
    stop: resetTo('stop'),
    ended: resetTo('end'),
    canplay: () => audioContext.duration = player.duration,
    timeupdate() {
      const { currentTime, duration } = player
      Object.assign(audioContext, { currentTime, percent: duration ? Math.round(currentTime / duration * 100) : 0 })
    },
  })
  watch(useScreenVisible(), isVisible => isVisible || player.pause())
  onScopeDispose(player.destroy)
  return { audioContext, player }
}

/** Plays recordings that are identified by their index, as in an article. */
export function useAudioContext() {
  const { audioContext, player } = usePlayer({
    /** The index of the last tapped recording, blank before the first tap. */
    listIndex: '' as number | '',
  })

  /** If a recording plays, the first tap only pauses it and the next tap plays the new one. */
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

/** Plays recordings that are identified by their id, as in a list that may change. */
export function useVoicePlayer() {
  const { audioContext, player } = usePlayer({
    /** The id of the last tapped recording. */
    callId: '' as Numeric,
  })

  function voicePlay({ id, serSound }: { id: Numeric, serSound?: string }) {
    const isLoaded = sameId(id, audioContext.callId)
    if (isLoaded && audioContext.isPaly === 'play')
      return player.pause()
    // Two rows may share a sound file. A new row must start at the beginning.
    if (!isLoaded)
      player.stop()
    audioContext.callId = id
    if (serSound)
      player.play(serSound)
  }

  return { audioContext, voicePlay, stop: player.stop }
}
