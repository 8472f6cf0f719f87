// npm run bench: measures the app on a processor slowed four times and prints one figure per line.
import { Buffer } from 'node:buffer'
import { execSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import process from 'node:process'
import { gzipSync } from 'node:zlib'
import { openPhone, serve, signIn } from './serve.mjs'

const print = (what, value, unit) => console.info(`${what}: ${Math.round(value)} ${unit}`)

// Runs to its end before the next line, so the server and the read from dist in start() find this
// build. A failed build throws and nothing is measured.
execSync('npx vite build --mode bench --logLevel warn', { stdio: 'inherit' })
const server = await serve({ built: true })

/**
 * The limits belong to the DevTools session of this one page, so each measurement sets them anew.
 * Throughput counts bytes per second: 200,000 is 1.6 Mbit/s. The caller must close the browser.
 */
async function phone({ signedIn = false, slowLine = false } = {}) {
  const { browser, context, page } = await openPhone()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  if (slowLine)
    await devtools.send('Network.emulateNetworkConditions', { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 90_000 })
  if (signedIn)
    await signIn(page, server.url)
  return { browser, page, devtools }
}

async function start() {
  const { browser, page } = await phone({ slowLine: true })
  // The keys are Playwright's resource types. The lookup below gives undefined for other types,
  // such as images, and they are left out.
  const files = { script: [], stylesheet: [] }
  // Ignores files that are still loading when the measurement ends.
  page.on('response', response => files[response.request().resourceType()]?.push(response.body().catch(() => '')))
  // Real phones have native device services, so the simulated ones don't count.
  await page.route(/\/simulated-[^/]+\.js$/, (route) => {
    const body = readFileSync(`dist${new URL(route.request().url()).pathname}`)
    return route.fulfill({ contentType: 'text/javascript', body })
  })
  // The browser is already open by now, so its launch isn't part of the figure.
  const began = Date.now()
  // Users don't wait for files that load after the home tab.
  await page.goto(server.url, { waitUntil: 'commit' })
  // click() waits until the button exists and can be clicked, so the figure includes the time in
  // which the app can't answer yet.
  await page.getByRole('button', { name: '嗨购' }).click()
  await page.locator('[data-route="pages/tabbar/higo"]').waitFor()
  print('from opening the address to a home tab that answers a tap', Date.now() - began, 'ms')
  for (const [kind, pending] of Object.entries(files)) {
    // Each body is compressed on its own, as it would be sent. One that couldn't be read counts as
    // an empty text and adds only gzip's own few bytes.
    const bodies = await Promise.all(pending)
    print(`compressed ${kind} until then`, bodies.reduce((sum, body) => sum + gzipSync(Buffer.from(body)).length, 0) / 1024, 'KB')
  }
  await browser.close()
}

async function openScreens() {
  const { browser, page, devtools } = await phone({ signedIn: true })
  await page.goto(server.url)
  await page.locator('#splash').waitFor({ state: 'detached' })
  // Collecting garbage first leaves only the memory that is still referenced. The result is in MB,
  // so the caller multiplies the difference by 1024 to print KB.
  const heap = async () => {
    await devtools.send('HeapProfiler.collectGarbage')
    return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1024 / 1024
  }
  // Runs entirely within the page, so messages between Node and the browser don't add to the time.
  // It looks once per frame, which is also how exact the result is.
  const openAndClose = () => page.evaluate(async () => {
    const began = performance.now()
    location.hash = '/pages/commonUse/imgPage/imgPage'
    while (!document.querySelector('[data-route="pages/commonUse/imgPage/imgPage"] .screen-scroll > *'))
      await new Promise(requestAnimationFrame)
    const took = performance.now() - began
    history.back()
    // Waits until the closed screen has left the document. Otherwise the next round would find the
    // old one and measure almost nothing.
    while (document.querySelector('[data-route="pages/commonUse/imgPage/imgPage"]'))
      await new Promise(requestAnimationFrame)
    return took
  })
  // The first opening also loads what later ones reuse, so it counts neither as a time nor as kept
  // memory.
  await openAndClose()
  const before = await heap()
  const times = []
  for (let count = 0; count < 100; count++)
    times.push(await openAndClose())
  // Without the comparison, sort() would order the numbers as text, with 100 before 20. Of 100
  // sorted times, index 50 is the upper of the two in the middle.
  print('a screen opens, after the shared delay (median)', times.sort((a, b) => a - b)[50], 'ms')
  print('memory kept by 100 screens opened and closed', (await heap() - before) * 1024, 'KB')
  await browser.close()
}

/** Records the longest time between two frames in `window.longest`. */
function watchFrames(page) {
  return page.evaluate(() => {
    let last = performance.now()
    window.longest = 0
    // The loop lasts as long as the document, and loading another one would discard it. Callers
    // therefore start it once their screen is open.
    requestAnimationFrame(function frame(now) {
      window.longest = Math.max(window.longest, now - last)
      last = now
      requestAnimationFrame(frame)
    })
  })
}

/** Scrolls to the end of a list with this number of pages, and part of the way back. */
async function scrollThrough(what, { route, call, pages }) {
  const { browser, page, devtools } = await phone({ signedIn: true })
  let firstRows
  let number = 0
  await page.route(({ pathname }) => pathname.endsWith(call), async (route) => {
    firstRows ??= (await (await route.fetch()).json()).data.datas
    // Repeats the first ten real rows under new ids: the first reply has 100 to 109, the second
    // 200 to 209. After the given number of pages the list is empty, which ends the loop that
    // waits for "没有更多了".
    const datas = number++ < pages ? firstRows.slice(0, 10).map((row, index) => ({ ...row, id: number * 100 + index })) : []
    await route.fulfill({ json: { code: 200, msg: '操作成功', data: { datas } } })
  })
  await page.goto(`${server.url}#${route}`)
  // A negative distance moves down the list, a positive one back up.
  const scroll = yDistance => devtools.send('Input.synthesizeScrollGesture', { x: 180, y: 600, yDistance, speed: 4000, gestureSourceType: 'mouse' })
  // The first scrolls are slower because the app is still starting.
  await scroll(-3000)
  await page.waitForTimeout(2000)

  await watchFrames(page)
  while (!await page.getByText('没有更多了').count())
    await scroll(-3000)
  for (let count = 0; count < 20; count++)
    await scroll(3000)
  print(`the longest frame while ${what} scroll by`, await page.evaluate(() => window.longest), 'ms')
  await browser.close()
}

async function swipeVideos() {
  const { browser, page, devtools } = await phone()
  await page.goto(`${server.url}#/pages/tabbar/hiplay`)
  await page.getByRole('tab', { name: '视频' }).click()
  await page.waitForTimeout(3000)

  // Without a y the list of touch points is empty, as the end of a touch requires.
  const touch = (type, y) => devtools.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 180, y }] : [] })
  await watchFrames(page)
  // Nine swipes show ten videos, because the first is on the screen already. Each swipe moves the
  // finger from 650 to 175 in steps of 25.
  for (let count = 0; count < 9; count++) {
    await touch('touchStart', 650)
    for (let y = 625; y > 150; y -= 25)
      await touch('touchMove', y)
    await touch('touchEnd')
    await page.waitForTimeout(1000)
  }
  print('the longest frame while 10 videos are swiped through', await page.evaluate(() => window.longest), 'ms')
  await browser.close()
}

// The measurements run one after another, so they don't compete for the processor.
await start()
await openScreens()
await swipeVideos()
await scrollThrough('500 orders', { route: '/pages/tabbar/mine', call: 'appRegionOrder/orderBuyList', pages: 50 })
await scrollThrough('2,000 goods', { route: '/pages/tabbar/higo', call: 'shopPage/selectGoodsList', pages: 200 })
await server.close()
process.exit()
