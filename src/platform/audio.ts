import type { ChosenFile } from './files'
import { toChosenFile } from './files'
import { checkPermission } from './permissions'

type PlayerEvent = 'play' | 'pause' | 'stop' | 'ended' | 'canplay' | 'timeupdate'

/** All players. A recording pauses them, because the microphone would pick up their sound. */
const players = new Set<HTMLAudioElement>()

/** Plays one source at a time. */
export function createPlayer(on: Partial<Record<PlayerEvent, () => void>> = {}) {
  const audio = new Audio()
  players.add(audio)
  const life = new AbortController()
  const listen = (event: string, run?: () => void) => run && audio.addEventListener(event, run, life)
  listen('play', on.play)
  listen('canplay', on.canplay)
  listen('timeupdate', on.timeupdate)
  listen('ended', on.ended)
  // A pause at the beginning counts as a stop, and so does an error.
  listen('pause', () => (audio.currentTime ? on.pause : on.stop)?.())
  listen('error', on.stop)
  const seconds = (value: number) => Number.isFinite(value) ? value : 0
  function load(source?: string) {
    if (source && audio.getAttribute('src') !== source)
      audio.src = source
  }

  return {
    get duration() { return seconds(audio.duration) },
    get currentTime() { return audio.currentTime },
    load,
    /** Resumes after a pause, unless `source` is new. */
    play(source?: string) {
      load(source)
      // Browsers reject playback before the first tap.
      audio.play().catch(() => {})
    },
    pause: () => audio.pause(),
    stop() {
      if (audio.paused)
        on.stop?.()
      audio.pause()
      audio.currentTime = 0
    },
    destroy() {
      life.abort()
      players.delete(audio)
      audio.pause()
      audio.removeAttribute('src')
    },
  }
}

/** Asks the user unless the answer is known. "prompt" means that there is no microphone or no answer. */
export async function askMicrophone() {
  // Safari reports "prompt" even after the user has agreed. A packed app needs its plugin to read the state.
  const read = () => checkPermission('record').catch(() => undefined)
  const state = await read()
  if (state === 'granted' || state === 'denied')
    return state
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true })
    stream.getTracks().forEach(track => track.stop())
    return 'granted'
  }
  catch (error) {
    return await read() ?? ((error as Error).name === 'NotAllowedError' ? 'denied' : 'prompt')
  }
}

/** iPhones before iOS 17.4 can't play WebM, which is the default of some browsers. */
const AAC = 'audio/mp4;codecs=mp4a.40.2'
export const recorderOptions = () => MediaRecorder.isTypeSupported(AAC) ? { mimeType: AAC } : {}

/**
 * Records until `stop` is called or `limit` milliseconds have passed. `file` resolves with the recording and rejects
 * without a microphone or its permission.
 */
export function record(limit: number) {
  let finish = () => {}
  const stopped = new Promise<void>(resolve => finish = resolve)

  async function run(): Promise<ChosenFile> {
    players.forEach(audio => audio.pause())
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true })
    const recorder = new MediaRecorder(stream, recorderOptions())
    const chunks: Blob[] = []
    recorder.ondataavailable = ({ data }) => chunks.push(data)
    const ended = new Promise(resolve => recorder.onstop = resolve)
    recorder.start()
    const timer = setTimeout(finish, limit)
    await stopped
    clearTimeout(timer)
    recorder.stop()
    await ended
    stream.getTracks().forEach(track => track.stop())
    const type = recorder.mimeType.split(';')[0]
    return toChosenFile(new File(chunks, `recording.${type.split('/')[1]}`, { type }))
  }
  return { stop: finish, file: run() }
}
