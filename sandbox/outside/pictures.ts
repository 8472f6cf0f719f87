/*
 * Answers requests below `/media` with stored files or with SVG images made on the spot. QR codes
 * have their own routes, and the last route tries `world.files` before it draws a placeholder, so
 * a missing picture still gives an image. Nothing that is drawn gets stored.
 */
import type { Context, Hono } from 'hono'
import type { World } from '../world'
import { html, raw } from 'hono/html'
import { toString } from 'qrcode'

const COLOURS = [['#ffd9c7', '#e8764b'], ['#ffe9b8', '#d99a1c'], ['#d6ecc8', '#5f9c46'], ['#c9e8ea', '#31858c'], ['#d5def8', '#4a63b8'], ['#f3d3e3', '#b84a80']]

/**
 * A name of up to 7 characters stays on one line. A longer one is cut in half, with the extra
 * character in the first line: 9 becomes 5 and 4.
 */
const lines = (name: string) => name.length > 7 ? [name.slice(0, Math.ceil(name.length / 2)), name.slice(Math.ceil(name.length / 2))] : [name]

/** Draws a picture with the name of the item, for addresses without a file. */
function placeholder(path: string, name = path.split('/').at(-1)!.replace(/\.\w+$/, '')) {
  // The colours depend only on the path, so an address keeps its look. For the path `ab`, 97 + 98
  // = 195, and 195 % 6 = 3 picks the fourth pair.
  const [ground, ink] = COLOURS[[...path].reduce((sum, letter) => sum + letter.codePointAt(0)!, 0) % COLOURS.length]
  // Draws only names with a Chinese character, so a file name like `a1b2` leaves the picture
  // without text. The cut at 14 characters gives at most two lines of 7.
  const words = /[\u4E00-\u9FFF]/.test(name) ? lines(name.split(' ')[0].slice(0, 14)) : []
  const text = words.map((line, index) => html`<text x="300" y="${480 + index * 56}" font-size="44">${line}</text>`)
  // `join` turns the escaped pieces into an ordinary string, so `raw` is needed to keep `html`
  // from escaping them again.
  return `${html`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 600" width="600" height="600">
<rect width="600" height="600" fill="${ground}"/>
<circle cx="300" cy="250" r="130" fill="#fff" opacity=".55"/>
<path d="M215 305l55-70 40 45 30-35 45 60z" fill="${ink}" opacity=".75"/><circle cx="345" cy="205" r="18" fill="${ink}" opacity=".75"/>
<g fill="${ink}" text-anchor="middle" font-family="sans-serif">${raw(text.join(''))}</g>
</svg>`}`
}

/** Finds the name of the item if the file name is its id. */
function itemNameOf({ goods, shops }: World, path: string) {
  // `parseInt` stops at the extension, so `12.jpg` gives 12. Other names give `NaN`, which equals
  // no id; the `undefined` result then makes `placeholder` use the file name.
  const id = Number.parseInt(path.split('/').at(-1)!)
  return goods.find(goods => goods.id === id)?.name ?? shops.find(shop => shop.id === id)?.shopName
}

/** The start of the path that the seller's app calls after it scans a pickup code, by kind of order. */
const REDEEM_PATHS: Record<string, string> = {
  supermarket: '/app/supermarket/shopSupermarketOrder',
  community: '/app/community/communityShopOrder',
  project: '/app/project/projectOrder',
}

/** Serves uploaded files, QR codes and placeholder pictures. */
export function addPictureRoutes(app: Hono, world: World) {
  const code = async (c: Context, text: string) => c.body(await toString(text, { type: 'svg', margin: 1 }), 200, { 'Content-Type': 'image/svg+xml' })
  app.get('/media/pickup/:code', (c) => {
    const qrCode = c.req.param('code')
    const kind = world.orders.find(({ pickupCode }) => pickupCode === qrCode)?.kind ?? ''
    return code(c, `${new URL(c.req.url).origin}${REDEEM_PATHS[kind]}/scanConfirm?qrCode=${qrCode}`)
  })
  app.get('/media/tickets/:code', c => code(c, c.req.param('code')))
  app.get('/media/signUps/:code', c => code(c, `${new URL(c.req.url).origin}/app/community/communityActivityOrder/scanConfirm?qrCode=${c.req.param('code')}`))

  // Comes after the QR code routes, because the wildcard matches their addresses too.
  app.get('/media/*', (c) => {
    const path = decodeURIComponent(c.req.path)
    const file = world.files.find(file => file.path === path)
    // Without a match both values are `undefined`. With `video/snapshot,t_3000`, the drawn text is
    // `第3秒`, even if the video itself is stored.
    const [isSnapshot, time] = /^video\/snapshot,t_(\d+)/.exec(c.req.query('x-oss-process') ?? '') ?? []
    return file && !isSnapshot
      ? c.body(file.blob.stream(), 200, { 'Content-Type': file.blob.type, 'Content-Length': `${file.blob.size}` })
      : c.body(placeholder(path, isSnapshot ? `第${Number(time) / 1000}秒` : itemNameOf(world, path)), 200, { 'Content-Type': 'image/svg+xml' })
  })
}
