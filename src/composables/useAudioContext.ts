import { onScopeDispose, reactive } from 'vue'
import { createPlayer } from '@/platform/audio'

export type AudioContext = ReturnType<typeof useAudioContext>['audioContext']

/** The one player of a screen on which several recordings can be heard, and what it is doing. */
export function useAudioContext() {
  const audioContext = reactive({
    /** The place of the recording last tapped; blank before the first one. */
    listIndex: '' as number | '',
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
  onScopeDispose(player.destroy)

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
