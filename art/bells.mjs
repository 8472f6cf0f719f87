// Plays a phrase on synthetic bells and encodes it as MP3.
import { Buffer } from 'node:buffer'
import { createMp3Encoder } from 'wasm-media-encoders'

const RATE = 44100
/** The overtones of a bell: [frequency factor, loudness, speed of fading]. */
const PARTIALS = [[1, 1, 1], [2, 0.32, 1.6], [3.01, 0.12, 2.8], [4.2, 0.1, 6], [6.8, 0.04, 12]]
const ECHO = { after: 0.11, share: 0.24 }

const SEMITONES = { C: -9, D: -7, E: -5, F: -4, G: -2, A: 0, B: 2 }
/** The frequency in Hz; "A4" is 440. */
function frequencyOf([note, ...rest]) {
  const sharp = rest[0] === '#'
  return 440 * 2 ** ((SEMITONES[note] + sharp) / 12 + Number(rest.at(-1)) - 4)
}

/** `notes` are [start in seconds, name, loudness]. The sound fades out before `seconds`. */
export async function encodeBells({ notes, seconds }) {
  const sound = new Float32Array(Math.ceil(seconds * RATE))
  for (const [start, name, loudness = 1] of notes) {
    const first = Math.round(start * RATE)
    for (let at = first; at < sound.length; at++) {
      const time = (at - first) / RATE
      const attack = Math.min(1, time / 0.004)
      for (const [factor, share, fade] of PARTIALS)
        sound[at] += loudness * share * attack * Math.exp(-time * 4.2 * fade) * Math.sin(2 * Math.PI * frequencyOf(name) * factor * time)
    }
  }
  const delay = Math.round(ECHO.after * RATE)
  for (let at = delay; at < sound.length; at++)
    sound[at] += ECHO.share * sound[at - delay]

  const peak = sound.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0)
  const end = sound.map((sample, at) => sample / peak * 0.8 * Math.min(1, (sound.length - at) / RATE / 0.15))

  const encoder = await createMp3Encoder()
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate: 96 })
  // The encoder reuses its memory, so copy the result before the next call.
  return Buffer.concat([Buffer.from(encoder.encode([end])), Buffer.from(encoder.finalize())])
}
