import { picture, willChoose } from '@tests/files'
import { expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { chooseImages } from './files'

/** As a phone writes it: turned by a quarter, with a note of where it was taken. "acTL" marks a moving PNG elsewhere. */
async function photograph() {
  const plain = await picture(40, 20, 'image/jpeg')
  const facts = '\0\0II*\0\x08\0\0\0\x01\0\x12\x01\x03\0\x01\0\0\0\x06\0\0\0\0\0\0\0 30.2741N 120.1551E acTL'
  const exif = Uint8Array.from(`\xFF\xE1\0${String.fromCharCode(facts.length + 6)}Exif${facts}`, letter => letter.charCodeAt(0))
  return new File([plain.slice(0, 2), exif, plain.slice(2)], 'IMG_0412.jpg', { type: 'image/jpeg' })
}

const MOVING = Uint8Array.from(atob('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7'), letter => letter.charCodeAt(0))

it('a chosen picture goes on as it looks, and tells nothing else; what can\'t be drawn is none', async () => {
  const original = await photograph()
  expect(await original.text()).toContain('30.2741N')
  willChoose(original, new File(['<script>'], 'page.png', { type: 'image/png' }), new File([MOVING], 'page.html', { type: 'image/png' }))
  document.body.click()
  const [photo, moving, ...others] = await chooseImages(3)

  expect(await photo.file.text()).not.toContain('30.2741N')
  const { width, height } = await createImageBitmap(photo.file)
  expect([photo.type, width, height]).toEqual(['image/jpeg', 20, 40])
  expect([moving.file.name, moving.size, others]).toEqual(['picture.gif', MOVING.length, []])
  await expect.element(page.getByText('图片无法打开，请换一张')).toBeVisible()
})

it('a double tap opens one file chooser, and no other moment opens any', async () => {
  const open = vi.spyOn(HTMLInputElement.prototype, 'click').mockClear().mockReturnValue()
  dispatchEvent(new Event('click'))
  void chooseImages()
  expect(await chooseImages()).toEqual([])
  await new Promise(done => setTimeout(done))
  await expect(chooseImages()).rejects.toThrow('within a tap')
  expect(open).toHaveBeenCalledOnce()
  open.mockRestore()
})
