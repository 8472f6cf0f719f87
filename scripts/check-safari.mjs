// Checks in Safari's engine that the built app can sell goods and open file choosers.
import process from 'node:process'
import { openSafari, until } from './safari.mjs'
import { serve } from './serve.mjs'

const server = await serve({ built: true })
const phone = await openSafari(server.url, { mobile: '', env: { PERMISSIONS: 'granted' } })

async function start() {
  await phone.go(server.url)
  // No result is read here or in the functions below, so a step can fail the check only by
  // throwing.
  for (const [tab, route] of [['嗨购', 'higo'], ['嗨玩', 'hiplay'], ['我的', 'mine'], ['首页', 'local']]) {
    await phone.tap(tab)
    await phone.shows(`pages/tabbar/${route}`)
  }
  await phone.tap('发布')
  await phone.tap('发布视频')
  await phone.shows('pages/creationVideo/index')
}

async function buy() {
  await phone.go(`${server.url}#/pages/buyGoods/goods/detail?goodsId=6151`)
  await phone.tap('立即购买')
  await phone.shows('pages/buyGoods/goods/detail', '规格')
  // The same label is tapped twice: the first tap shows the specifications on the goods screen,
  // the second leads on to the order.
  await phone.tap('立即购买')
  await phone.shows('pages/buyGoods/goods/order', '应付现金：¥')
  await phone.tap('确认支付')
  await phone.shows('pages/buyGoods/goods/order', '收银台')
}

/** Safari opens a file chooser only within the tap itself. */
async function choosePicture(url, button) {
  await phone.go(`${server.url}#${url}`)
  await phone.tap(button)
  // Asks repeatedly, because the chooser may appear some time after the tap.
  await until(`the file chooser of "${button}"`, async () => (await phone.choosers()).includes('image/*'))
}

try {
  await start()
  await buy()
  await choosePicture('/pages/mine/set/userInfo/index', '更换头像')
  await choosePicture('/pages/creationVideo/submit?url=/media/1.mp4', '上传封面')
  // Read after all steps, so it covers errors that didn't stop any of them. Throwing them leads to
  // the same report as a failed step.
  const errors = phone.printed('JS ERROR')
  if (errors.length)
    throw new Error(errors.join('\n'))
  console.info('The built app works in Safari\'s engine.')
}
catch (error) {
  console.error('The built app fails in Safari\'s engine.', error)
  // Sets the code without exiting, so the phone and the server are still closed. The last line
  // then exits with this code.
  process.exitCode = 1
}
await phone.close()
await server.close()
process.exit()
