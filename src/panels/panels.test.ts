/*
 * Checks panels that open over a screen: the offer of a new app version, and the choice of what to
 * publish. The update tests share `openUpdatePanel`, then steer the download through faults and
 * held replies of the world and read the outcome from messages. The publishing tests follow the
 * route and the back button instead.
 */
import { Capacitor } from '@capacitor/core'
import { createWorld } from '@sandbox/world'
import { route, visit } from '@tests/app'
import { expectMessage } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'
import { push } from '@/shell/stack'

const button = (name: string) => page.getByRole('button', { name, exact: true })

const PACKAGE = '/media/upload/app.apk'

async function openUpdatePanel(url?: string) {
  const world = createWorld()
  // The `!` only satisfies the type: undefined does reach the app, which one row of the refusal
  // test needs.
  world.version = { ...world.version, v: '2.0', url: url! }
  world.files.push({ path: PACKAGE, md5: '', blob: new Blob(['package'], { type: 'application/zip' }) })
  await visit('/pages/tabbar/local', { world })
  await expect.element(button('立即更新')).toBeVisible()
  return world
}

it('does not offer an app package on an iPhone', async () => {
  const iphone = vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('ios')
  const world = createWorld()
  await visit('/pages/tabbar/local', { world })
  await expect.poll(() => $store.sysConfig.getSplashscreenState).toBe(true)
  // No event tells that a request will not come, so the test gives the app half a second to send
  // one.
  await new Promise(done => setTimeout(done, 500))
  expect(world.requestInputs('/app/app/appNewV')).toEqual([])
  iphone.mockRestore()
})

it.each([
  ['', '安装包有误'],
  [undefined, '安装包有误'],
  ['http://example.com/app.apk', '安装包有误'],
])('refuses an app package from "%s"', async (url, message) => {
  const world = await openUpdatePanel(url)
  const fetchSpy = vi.spyOn(world, 'fetch')
  await button('立即更新').click()
  await expectMessage(message)
  await expect.element(button('立即更新')).toBeVisible()
  expect(fetchSpy.mock.calls.map(([request]) => request.url)).not.toContain(url)
})

it('retries a failed download, and installs it after the panel was closed', async () => {
  const world = await openUpdatePanel(PACKAGE)
  // Covers an error status and a lost connection. The button must return after each, since the
  // next attempt starts with it.
  for (const fault of [{ status: 404 }, { lost: true }]) {
    world.fault(PACKAGE, fault)
    await button('立即更新').click()
    await expectMessage('下载失败')
    await expect.element(button('立即更新')).toBeVisible()
  }

  // The update panel stays open after a back press, so its button can still be tapped below.
  pressBack()
  // Keeps the download unfinished while the panel closes. The final message then shows that
  // installing doesn't depend on the open panel.
  const releaseReply = world.holdReply(PACKAGE)
  await button('立即更新').click()
  await button('正在准备下载的资源').click()
  await button('关闭').click()
  await expect.element(page.getByText('发现新版本')).not.toBeVisible()
  releaseReply()
  // A browser can't install a package.
  await expectMessage('安装失败')
})

it('restarts the download when the network changes', async () => {
  const world = await openUpdatePanel(PACKAGE)
  // This promise never settles, so the first download can't finish. The message at the end can
  // only come from a second one, started after the network returned.
  world.fault(PACKAGE, { delay: new Promise(() => {}) })
  await button('立即更新').click()
  await expect.element(button('正在准备下载的资源')).toBeVisible()
  $store.sysConfig.updateNetworkType('none')
  $store.sysConfig.updateNetworkType('5g')
  await expectMessage('安装失败')
})

it('explains missing permissions before an editor opens', async () => {
  // The mock reads this variable at each query, so assigning it later changes the answer without a
  // new mock.
  let state = 'prompt'
  const permissions = vi.spyOn(navigator.permissions, 'query')
    .mockImplementation(async ({ name }) => ({ state: name === 'geolocation' ? 'denied' : state }) as PermissionStatus)
  await visit('/pages/tabbar/higo', { signedIn: true })
  await button('发布').click()
  await button('发布视频').click()
  // Cancelling leads back to the open panel: the next tap needs no new 发布.
  await button('取消').click()
  await button('发布文章').click()
  await button('继续').click()
  await expect.poll(route).toBe('pages/creationImgText/index')
  await expect.element(button('发布文章')).not.toBeInTheDocument()

  state = 'granted'
  pressBack()
  await button('发布').click()
  await button('发布视频').click()
  await expect.poll(route).toBe('pages/creationVideo/index')
  permissions.mockRestore()
})

it('covers its own screen, but not the next one', async () => {
  await visit('/pages/tabbar/higo', { signedIn: true })
  await button('发布').click()
  await expect.element(button('发布文章')).toBeVisible()
  // Finds the screen that owns the topmost element at this point. A panel still lying over the new
  // screen would keep the route from matching.
  const inFront = () => document.elementFromPoint(180, 780)!.closest('[data-route]')!.getAttribute('data-route')
  push('/pages/search/index')
  await expect.poll(inFront).toBe('pages/search/index')

  // The first back press only removes the search screen, and the second closes the panel without
  // leaving the route.
  pressBack()
  await expect.element(button('发布文章')).toBeVisible()
  pressBack()
  await expect.element(button('发布文章')).not.toBeInTheDocument()
  expect(route()).toBe('pages/tabbar/higo')
})
