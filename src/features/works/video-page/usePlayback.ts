import type { Ref } from 'vue'
import { computed, onBeforeUnmount, reactive, watch } from 'vue'

/** Long enough to come back at once and find the film where it was. */
const REWIND_AFTER = 500

/**
 * Plays the film while the person looks at it, with sound where the browser lets it. `isCurrent` is false for a
 * neighbour in the feed, `isSeen` while the screen is covered.
 */
export function usePlayback(film: Readonly<Ref<HTMLVideoElement | null>>, source: () => string, isCurrent: () => boolean, isSeen: () => boolean) {
  const fresh = () => ({
    /** By the person's tap. */
    isPaused: false,
    /** Browsers refuse sound until the app has been tapped. */
    isSilent: false,
    /** The film has moved: what stood in for it may go. */
    hasBegun: false,
    isWaiting: false,
    hasFailed: false,
    /** In seconds. */
    time: 0,
    duration: 0,
  })
  const state = reactive(fresh())
  watch(source, () => Object.assign(state, fresh()), { flush: 'sync' })
  const isOn = computed(() => isCurrent() && isSeen())

  async function tryToPlay(isSilent: boolean) {
    film.value!.muted = state.isSilent = isSilent
    try {
      await film.value!.play()
    }
    catch (reason) {
      // Any other reason is a pause that came in between, or a film that can't be played.
      if ((reason as Error).name !== 'NotAllowedError' || !isOn.value || !film.value)
        return
      if (isSilent)
        state.isPaused = true
      else
        await tryToPlay(true)
    }
  }

  function play() {
    state.isPaused = false
    if (state.hasFailed) {
      state.hasFailed = false
      film.value!.load()
    }
    void tryToPlay(false)
  }

  function pause() {
    state.isPaused = true
    film.value!.pause()
  }

  function seek(seconds: number) {
    film.value!.currentTime = state.time = seconds
    if (state.isPaused)
      play()
  }

  watch([isOn, film, source], () => isOn.value ? film.value && play() : film.value?.pause(), { immediate: true, flush: 'post' })

  let rewinding: ReturnType<typeof setTimeout>
  watch(isCurrent, (current) => {
    clearTimeout(rewinding)
    if (!current)
      rewinding = setTimeout(() => film.value!.currentTime = state.time = 0, REWIND_AFTER)
  })
  onBeforeUnmount(() => clearTimeout(rewinding))

  const events = {
    timeupdate({ target }: Event) {
      const time = (target as HTMLVideoElement).currentTime
      // A film that can't be had tells its beginning, too.
      if (isOn.value && time)
        Object.assign(state, { hasBegun: true, isWaiting: false, time })
    },
    durationchange: ({ target }: Event) => state.duration = Math.round((target as HTMLVideoElement).duration) || 0,
    waiting: () => state.isWaiting = true,
    playing: () => state.isWaiting = false,
    error: () => state.hasFailed = true,
  }

  return { state, events, play, pause, seek }
}
