import type { Ref } from 'vue'
import { computed, onBeforeUnmount, reactive, watch } from 'vue'

/** In ms. A video that the user returns to within this time continues where it was. */
const REWIND_AFTER = 500

/**
 * Plays the video while it is visible, with sound if the browser allows it. `isCurrent` is false for the neighbours in
 * the feed, `isVisible` is false while the screen is covered.
 */
export function usePlayback(player: Readonly<Ref<HTMLVideoElement | null>>, source: () => string, isCurrent: () => boolean, isVisible: () => boolean) {
  const initialState = () => ({
    /** The user has paused it. */
    isPaused: false,
    /** Browsers refuse sound until the user has tapped. */
    isMuted: false,
    /** The first frame has played, so the poster can be hidden. */
    hasBegun: false,
    isWaiting: false,
    hasFailed: false,
    /** In seconds. */
    time: 0,
    duration: 0,
  })
  const state = reactive(initialState())
  watch(source, () => Object.assign(state, initialState()), { flush: 'sync' })
  const isActive = computed(() => isCurrent() && isVisible())

  async function tryToPlay(isMuted: boolean) {
    player.value!.muted = state.isMuted = isMuted
    try {
      await player.value!.play()
    }
    catch (reason) {
      // Other errors mean that a pause interrupted the start, or that the video can't be played.
      if ((reason as Error).name !== 'NotAllowedError' || !isActive.value || !player.value)
        return
      if (isMuted)
        state.isPaused = true
      else
        await tryToPlay(true)
    }
  }

  function play() {
    state.isPaused = false
    if (state.hasFailed) {
      state.hasFailed = false
      player.value!.load()
    }
    void tryToPlay(false)
  }

  function pause() {
    state.isPaused = true
    player.value!.pause()
  }

  function seek(seconds: number) {
    player.value!.currentTime = state.time = seconds
    if (state.isPaused)
      play()
  }

  watch([isActive, player, source], () => isActive.value ? player.value && play() : player.value?.pause(), { immediate: true, flush: 'post' })

  let rewindTimer: ReturnType<typeof setTimeout>
  watch(isCurrent, (current) => {
    clearTimeout(rewindTimer)
    if (!current)
      rewindTimer = setTimeout(() => player.value!.currentTime = state.time = 0, REWIND_AFTER)
  })
  onBeforeUnmount(() => clearTimeout(rewindTimer))

  const events = {
    timeupdate({ target }: Event) {
      const time = (target as HTMLVideoElement).currentTime
      // A video that fails to load reports time 0.
      if (isActive.value && time)
        Object.assign(state, { hasBegun: true, isWaiting: false, time })
    },
    durationchange: ({ target }: Event) => state.duration = Math.round((target as HTMLVideoElement).duration) || 0,
    waiting: () => state.isWaiting = true,
    playing: () => state.isWaiting = false,
    error: () => state.hasFailed = true,
  }

  return { state, events, play, pause, seek }
}
