// Animated pictures. Each frame is shown for `delay` milliseconds.
import { glyph, picture, RED } from '../kit.mjs'

/**
 * With the delay of 70 the upload loop lasts 16 * 70 = 1120 milliseconds, so changing the count
 * also changes its speed.
 */
const FRAMES = 16
const CLOUD = 'M58 152a38 38 0 0 1-5-75.7a52 52 0 0 1 99-8.3a42 42 0 0 1-8 84Z'

const uploading = Array.from({ length: FRAMES }, (_, index) => {
  // Runs from 0 to 15/16 and stops short of 1, because a frame at 1 would repeat the position that
  // frame 0 shows.
  const phase = index / FRAMES
  const arrow = shift => `<path transform="translate(100 ${118 - shift})" d="M0 34V-14M-17 2L0-16L17 2" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/>`
  // Two arrows rise 100 units apart. At phase 0 they are at y 118 and 218, the second hidden below
  // the cloud by the clip; by the end of the loop it has climbed to where the first began.
  return picture(200, 200, [
    `<clipPath id="cloud"><path d="${CLOUD}"/></clipPath>`,
    `<path d="${CLOUD}" fill="${RED}"/>`,
    `<g clip-path="url(#cloud)">${arrow(phase * 100)}${arrow(phase * 100 - 100)}</g>`,
    [0, 1, 2, 3].map((dot) => {
      // Each dot stays lit for four frames. Index 5 has phase 0.3125, times 4 is 1.25, so dot 1 is
      // lit.
      const lit = Math.floor(phase * 4) === dot
      return `<circle cx="${64 + dot * 24}" cy="178" r="${lit ? 7 : 5}" fill="${lit ? RED : '#FFC9C2'}"/>`
    }),
  ])
})

/**
 * An animation is an object with `frames` and `delay`. The speaker passes through low on the way
 * up and again on the way down, so its loop has four frames and lasts 1040 milliseconds.
 */
export default {
  'static/mUpload/upload.gif': { frames: uploading, delay: 70 },
  'static/operateCenter/project/audio-active.gif': {
    frames: ['none', 'low', 'high', 'low'].map(level =>
      picture(48, 48, glyph(`speaker-${level}`, { size: 48, color: RED }))),
    delay: 260,
  },
}
