/*
 * Supplies files to tests without the browser's file chooser, which a test can't operate.
 */
import { vi } from 'vitest'

/** The next file chooser returns these files. Without files, it is cancelled. */
export function willChoose(...files: File[]) {
  // Replaces a single click only; later clicks work normally. An arrow function wouldn't receive
  // the input as `this`.
  vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementationOnce(function (this: HTMLInputElement) {
    // An input's `files` accepts only a `FileList`, which `DataTransfer` can build.
    const chosen = new DataTransfer()
    files.forEach(file => chosen.items.add(file))
    this.files = chosen.files
    this.dispatchEvent(new Event(files.length ? 'change' : 'cancel'))
  })
}

export async function picture(width = 8, height = 8, type = 'image/png') {
  const canvas = new OffscreenCanvas(width, height)
  canvas.getContext('2d')!.fillRect(0, 0, width, height)
  return new File([await canvas.convertToBlob({ type })], 'me.png', { type })
}
