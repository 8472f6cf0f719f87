/*
 * Follows the share screen from its parameters to the messages handed over for sending. The first
 * test starts from a goods page and reads the QR code back out of the drawn poster. The others
 * open the screen with small posters of their own: one has pictures that fail, the other a picture
 * that never arrives.
 */
import type { ShareParams } from '@/app/share'
import { route, screen, visit } from '@tests/app'
import { willChoose } from '@tests/files'
import { answer, button } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { readFile } from '@/platform/files'
import { scan } from '@/platform/scanner'
import { pressBack } from '@/shell/backPress'

const SHARE = '/pages/commonUse/share/share'
const poster = () => screen().getByRole('img', { name: '海报' })
const waiting = () => page.getByText('海报生成中').last()

const open = (params: ShareParams) => visit(SHARE, { stored: { sharePageParams: params } })

it('shares goods as a card to a chat and as a poster to the moments', async () => {
  const world = await visit('/pages/buyGoods/goods/detail?goodsId=6101', { signedIn: true })
  await button('分享').click()
  await expect.poll(route).toBe(SHARE.slice(1))
  await expect.element(button('微信好友')).toBeEnabled()

  // The canvas becomes a file in the album, so the scanner reads the code that was really drawn.
  const picture = await readFile((poster().element() as HTMLCanvasElement).toDataURL())
  willChoose(new File([picture], 'poster.png', { type: 'image/png' }))
  // Not awaited yet, because the scan needs the picture that is chosen below.
  const scanned = scan(['qrCode'])
  await page.getByRole('button', { name: '从相册选择' }).click()
  const { result: link } = await scanned
  expect(link).toBe(`${location.origin}/h5/share_4?goodsId=6101`)

  await button('微信好友').click()
  await button('微信朋友圈').click()
  await expect.poll(() => world.sharedMessages).toHaveLength(2)
  const [card, message] = world.sharedMessages
  // The chat gets a link with a picture address, the moments get the poster itself as PNG data.
  expect(card).toMatchObject({ scene: 'WXSceneSession', type: 0, href: link, imageUrl: expect.stringMatching(/^http/) })
  expect(message).toMatchObject({ scene: 'WXSceneTimeline', type: 2, imageUrl: expect.stringMatching(/^data:image\/png/) })
})

it('names the missing pictures and offers to draw the poster again', async () => {
  // More text than a QR code can hold, so making the code fails as well.
  const qrCodeText = 'x'.repeat(5000)
  const pictures = [{ type: 'image', url: '/h5/none.png?x=1' }, { type: 'image', url: '/h5/none', label: '头像' }] as const
  await open({ canvas: { width: 100, height: 100 }, qrCode: { size: 50, qrCodeText }, poster: [...pictures] })
  // The first answer draws the poster again, which fails again; the second accepts it as it is.
  for (const choice of ['重新生成', '就这样']) {
    // The code is made before the pictures load, so its name comes first. The two pictures load
    // side by side and may fail in either order.
    await expect.element(page.getByText(/^二维码、.*加载失败$/)).toHaveTextContent(/none\.png/)
    await expect.element(waiting()).not.toBeVisible()
    await answer(choice)
  }
  await expect.element(button('保存海报')).toBeEnabled()
})

it('hides the loading cover and deletes the poster when the user leaves', async () => {
  await visit('/pages/tabbar/local')
  // A decode that never settles keeps the drawing, and with it the cover, waiting.
  const decode = vi.spyOn(HTMLImageElement.prototype, 'decode').mockReturnValue(new Promise(() => {}))
  $share({ canvas: { width: 100, height: 100 }, poster: [{ type: 'image', url: '/media/never.jpg' }] })
  await expect.element(waiting()).toBeVisible()
  pressBack()
  await expect.element(waiting()).not.toBeVisible()
  expect($getShareParams()).toEqual({})
  decode.mockRestore()
})
