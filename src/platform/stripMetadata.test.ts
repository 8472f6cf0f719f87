/*
 * Checks through `chooseImages` that chosen pictures lose their metadata, that animations survive
 * and that a file chooser needs a tap. The files are built in memory, and their names and types
 * partly contradict their content.
 */
import { picture, willChoose } from '@tests/files'
import { expectMessage } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { chooseImages } from './files'

/** A photo with a rotation, a location and the text "acTL", which marks an animation only in a PNG. */
async function photograph() {
  const plain = await picture(40, 20, 'image/jpeg')
  const facts = '\0\0II*\0\x08\0\0\0\x01\0\x12\x01\x03\0\x01\0\0\0\x06\0\0\0\0\0\0\0 30.2741N 120.1551E acTL'
  // The 6 counts the two length bytes and the four letters of "Exif". The high byte is fixed at 0,
  // so the sum must stay below 256.
  const exif = Uint8Array.from(`\xFF\xE1\0${String.fromCharCode(facts.length + 6)}Exif${facts}`, letter => letter.charCodeAt(0))
  return new File([plain.slice(0, 2), exif, plain.slice(2)], 'IMG_0412.jpg', { type: 'image/jpeg' })
}

const ANIMATED_GIF = Uint8Array.from(atob('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7'), letter => letter.charCodeAt(0))

it('removes metadata from chosen pictures, and refuses broken ones', async () => {
  const original = await photograph()
  // Without this check, the later one would also pass if the location had never been in the file.
  expect(await original.text()).toContain('30.2741N')
  willChoose(original, new File(['<script>'], 'page.png', { type: 'image/png' }), new File([ANIMATED_GIF], 'page.html', { type: 'image/png' }))
  document.body.click()
  const [photo, animated, ...others] = await chooseImages(3)

  expect(await photo.file.text()).not.toContain('30.2741N')
  const { width, height } = await createImageBitmap(photo.file)
  // The 40 × 20 photo comes out as 20 × 40, because its rotation is now part of the pixels.
  expect([photo.type, width, height]).toEqual(['image/jpeg', 20, 40])
  expect([animated.file.name, animated.size, others]).toEqual(['picture.gif', ANIMATED_GIF.length, []])
  await expectMessage('图片无法打开，请换一张')
})

it('opens one file chooser after a double tap, and none without a tap', async () => {
  const open = vi.spyOn(HTMLInputElement.prototype, 'click').mockClear().mockReturnValue()
  dispatchEvent(new Event('click'))
  void chooseImages()
  expect(await chooseImages()).toEqual([])
  // The tap ends in a zero timeout that was set earlier, so it is over when this one fires.
  await new Promise(done => setTimeout(done))
  await expect(chooseImages()).rejects.toThrow('within a tap')
  expect(open).toHaveBeenCalledOnce()
  open.mockRestore()
})
