/*
 * Checks the layout of the goods poster from the elements it returns, without drawing it. Prices
 * are measured with a real canvas context, so the test needs an environment that has one.
 */
import { expect, it } from 'vitest'
import { goodsPoster } from './goodsPoster'

/**
 * At this ratio, a picture 600 wide is 800 high.
 */
const posterData = { link: '/h5/share_3?goodsId=1', picture: '/media/1.jpg', ratio: 800 / 600 }

function draw(price: number, tags: string[] = []) {
  return goodsPoster({ title: '商品分享', name: '云雾茶', price, tags, sign: '电商服务系统' }, { nickName: '小满' }, posterData)
}

// The lengths cover both sides of the font rule: 1299 keeps the full size 64, while the nine
// characters of 188888.88 get 260 / 9, rounded down to 28.
it.each([9, 58, 139.9, 1299, 12999.99, 188888.88])('shows the price %d in full', (price) => {
  const text = draw(price).poster!.find(element => element.type === 'text' && element.content === price)!
  const { size, width } = text as { size: number, width: number }
  const pen = document.createElement('canvas').getContext('2d')!
  pen.font = `bold ${size}px sans-serif`
  expect(pen.measureText(`${price}`).width).toBeLessThanOrEqual(width)
})

it('keeps the aspect ratio of the picture and shows three tags below it', () => {
  const { canvas, qrCode, poster } = draw(58, ['茶叶', '绿茶', '特产', '礼盒'])
  // 800 for the picture plus 224 below it.
  expect(canvas).toEqual({ width: 600, height: 1024 })
  expect(qrCode).toMatchObject({ x: 406, y: 820, qrCodeText: posterData.link })
  // Only tags are centred, so the alignment picks them out. Their centres are 120 apart, a width
  // of 112 plus a gap of 8, starting at 40 + 56 = 96. The fourth tag is dropped.
  const tags = poster!.flatMap(element => element.type === 'text' && element.align === 'center' ? [[element.content, element.x, element.y]] : [])
  expect(tags).toEqual([['茶叶', 96, 810], ['绿茶', 216, 810], ['特产', 336, 810]])
})
