/*
 * Checks which addresses the web view opens, how far it isolates them in an iframe, and how the
 * user gets back out. Some tests tap an agreement on the login screen, so that going back has a
 * known target; others store an address and visit the screen directly. The frame shares the
 * browser's history with the app and can post messages to it, so both have to be told apart from
 * the app's own.
 */
import { route, screen, settled, visit } from '@tests/app'
import { button } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { pressBack } from '@/shell/backPress'

const WEB = 'pages/commonUse/webView/webView'
const frame = () => screen().element().querySelector('iframe')

async function openAgreement() {
  await visit('/pages/login/login')
  await button('《用户协议》').click()
  await expect.poll(route).toBe(WEB)
  await expect.poll(frame).toBeTruthy()
  return frame()!
}

it('opens one agreement if the user taps two of them', async () => {
  const world = await visit('/pages/login/login')
  const releaseReply = world.holdReply('/app/h5/share')
  await button('《用户协议》').click()
  await button('《隐私政策》').click()
  await expect.poll(route).toBe(WEB)
  releaseReply()
  await settled()
  // With two web views open, one step back would still show a web view.
  pressBack()
  expect(route()).toBe('pages/login/login')
})

// The last link is a path without a host; the others have schemes that are not for web pages.
it.each(['javascript:parent.alert(1)', 'data:text/html,<p>', 'file:///etc/hosts', 'otherapp://shop', '/h5/login_agree'])('refuses to open %s', async (link) => {
  await visit(`/${WEB}`, { stored: { webViewParams: link } })
  await expect.element(screen().getByText('无法打开这个网页')).toBeVisible()
  expect(frame()).toBeNull()
})

it('opens an address without a scheme', async () => {
  await visit(`/${WEB}`, { stored: { webViewParams: ' www.example.com/tea' } })
  await expect.poll(() => frame()?.src).toBe('https://www.example.com/tea')
})

it('isolates web pages from the app\'s data, also on the same origin', async () => {
  const page = await openAgreement()
  expect(page.src).toBe(`${location.origin}/h5/login_agree`)
  // The address has the app's origin, yet the document is out of reach, as the sandbox gives the
  // page an origin of its own.
  expect(page.contentDocument).toBeNull()
  // A page on another origin could redirect to the app's address.
  await visit(`/${WEB}`, { stored: { webViewParams: 'https://example.com/' } })
  await expect.poll(() => frame()?.sandbox.contains('allow-scripts')).toBe(true)
  // On the app's own origin, a page with both permissions could remove its sandbox.
  expect(frame()!.sandbox.contains('allow-same-origin')).toBe(false)
})

it('gives pages their own storage if the server has another origin', async () => {
  await visit()
  $CONFIG.API_URL = 'https://api.example.com'
  $webView('https://example.com/')
  await expect.poll(() => frame()?.sandbox.contains('allow-same-origin')).toBe(true)
})

it('closes when the page itself posts "back", once', async () => {
  const page = await openAgreement()
  // The rest parameter makes the data an array, so one post can carry several messages.
  const post = (source: Window | null, ...data: unknown[]) => dispatchEvent(new MessageEvent('message', { data, source }))
  post(window, { sign: 'back' })
  post(null, { sign: 'back' })
  // Here "back" is not the first message, and the next post holds null; neither may close the
  // screen.
  post(page.contentWindow, { sign: 'pay' }, { sign: 'back' })
  post(page.contentWindow, null)
  await settled()
  expect(route()).toBe(WEB)
  // More posts can arrive while the screen is closing; a second step back would leave the login
  // screen, too.
  const repeatedPosts = setInterval(() => post(page.contentWindow, { sign: 'back' }), 50)
  await expect.poll(route).toBe('pages/login/login')
  clearInterval(repeatedPosts)
})

it.each(['new', 'old'])('leaves the screen with one tap after links in the page, with the %s history interface', async (age) => {
  if (age === 'old')
    vi.stubGlobal('navigation', undefined)
  const page = await openAgreement()
  // The first load has to be over, or its event could be taken for that of the link below.
  await expect.poll(() => screen().element().querySelector('.progress')).toBeNull()
  // This adds an entry to the browser's history that is not a screen of the app.
  page.contentWindow!.location.href = `${location.origin}/h5/login_policy`
  await new Promise(loaded => page.addEventListener('load', loaded))
  await button('返回').click()
  await expect.poll(() => location.hash).toBe('#/pages/login/login')
  // One more step has to leave the login screen, which shows that the frame's entries are not in
  // the way.
  history.back()
  await expect.poll(route).toBe('pages/tabbar/local')
  vi.unstubAllGlobals()
})
