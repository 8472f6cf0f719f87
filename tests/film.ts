/*
 * Films a canvas that is repainted all the time, and joins the recorded parts into one video.
 */
import { vi } from 'vitest'

/** Records a short video and returns its address. */
export async function makeFilm() {
  const canvas = document.createElement('canvas')
  const pen = canvas.getContext('2d')!
  const recorder = new MediaRecorder(canvas.captureStream(30), { mimeType: 'video/webm' })
  const parts: Blob[] = []
  recorder.ondataavailable = ({ data }) => parts.push(data)
  const ended = new Promise(resolve => recorder.onstop = resolve)
  recorder.start(100)
  // The canvas stream gets a new frame only when something is painted, so painting continues until
  // enough parts exist.
  const painting = setInterval(() => {
    pen.fillStyle = `hsl(${Date.now() % 360} 80% 50%)`
    pen.fillRect(0, 0, 300, 150)
  }, 30)
  await vi.waitUntil(() => parts.length > 5, { timeout: 40_000 })
  clearInterval(painting)
  recorder.stop()
  // `stop` still delivers a last part before its event, so the parts are complete only now.
  await ended
  return URL.createObjectURL(new Blob(parts, { type: 'video/webm' }))
}
