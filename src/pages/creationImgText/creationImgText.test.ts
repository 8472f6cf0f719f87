/*
 * Drives the article editor and its publishing screen against a sandbox world, and checks what
 * reaches the server and what stays on the phone. The tests act through the labels on the screen,
 * bring about failures or slow replies through the world object, and then compare its records or
 * the requests it received. Unfinished work lies under VLM_UNFINISHED in local storage, which
 * connects the tests about restoring, leaving and signing out. The last test opens no screen and
 * calls goodsLink directly.
 */
import { createWorld } from '@sandbox/world'
import { endApp, route, screen, visit } from '@tests/app'
import { picture, willChoose } from '@tests/files'
import { answer, button, expectMessage, field, me, row } from '@tests/person'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { newBlock } from '@/features/works/block-editor/blocks'
import { pressBack } from '@/shell/backPress'
import { goodsLink, newDraft } from './draft'

const ADD = '/app/head/headContent/addHeadContent'

it('publishes an article and keeps its text through failures and going back', async () => {
  const world = await visit('/pages/creationImgText/index', { signedIn: true })
  await button('保存').click()
  await expectMessage('请输入标题')
  await field('请输入头条标题').fill('三月的茶山')
  pressBack()
  await answer('继续编辑')
  await button('保存').click()

  await expect.poll(route).toBe('pages/creationImgText/submit')
  await button('保存').click()
  await expectMessage('请添加描述')
  await field('添加头条描述').fill('跟拍三天')
  willChoose(await picture())
  await button('设置封面').click()
  // 旅行 is chosen twice, yet the article below must hold just two ids, 7002 and 7001. A repeated
  // topic may not be added again.
  for (const topic of ['旅行', '美食', '旅行']) {
    await button('+话题').click()
    await page.getByRole('button', { name: topic, exact: true }).last().click()
  }
  $store.sysConfig.updateCurrentCityData({ id: 1, name: '杭州市' })
  await expect.element(screen().getByText('杭州市')).toBeVisible()

  // The author goes back to the editor, and the publishing screen keeps its fields.
  pressBack()
  await expect.poll(route).toBe('pages/creationImgText/index')
  await button('添加一条新的内容').click()
  await button('文字').click()
  await field('请输入文本').fill('露水还没干')
  await button('保存').click()
  await expect.poll(route).toBe('pages/creationImgText/submit')

  // After a lost reply the author leaves and continues the draft later.
  world.fault(ADD, { lost: true })
  await button('保存').click()
  // The button is enabled again once the failed request has ended, so going back doesn't overlap
  // with a save that is still running.
  await expect.element(button('保存')).toBeEnabled()
  pressBack()
  await expect.poll(route).toBe('pages/creationImgText/index')
  pressBack()
  await expect.poll(route).toBe('pages/tabbar/local')
  $navigateToPage('/pages/creationImgText/index')
  await answer('继续编辑')
  await expect.element(field('请输入文本')).toHaveValue('露水还没干')
  await button('保存').click()
  await expect.poll(route).toBe('pages/creationImgText/submit')

  world.fault(ADD, { code: 500, msg: '服务器忙' })
  await button('保存').click()
  await answer('仍要提交')
  await answer('确认')
  await button('保存').click()
  await answer('仍要提交')
  await expectMessage('提交成功')
  // Pressing back now must not open the editor again.
  pressBack()
  // The three requests are the one with the lost reply, the one refused with code 500 and the
  // successful one. Saves stopped by a missing title or description sent nothing.
  expect(world.requestInputs(ADD)).toHaveLength(3)
  const [article] = world.articles
  expect(article).toMatchObject({ title: '三月的茶山', describeText: '跟拍三天', categoryIds: [7002, 7001], city: '杭州市', privacyType: 0, shareType: 0, status: 1 })
  expect(JSON.parse(article.content)).toMatchObject([{ type: 'title', title: '三月的茶山' }, { type: 'text', text: '露水还没干' }])
  await expect.poll(route).toBe('pages/tabbar/local')
})

it('restores the draft after the phone has closed the app, but not after leaving', async () => {
  const EDITOR = '/pages/creationImgText/index'
  await visit(EDITOR, { signedIn: true })
  await field('请输入头条标题').fill('三月的茶山')
  await button('添加一条新的内容').click()
  await button('文字').click()
  await field('请输入文本').fill('露水还没干')
  // A second visit with the storage that endApp returns plays the restart of the app.
  await visit(EDITOR, { signedIn: true, stored: endApp() })
  await answer('继续编辑')
  await expect.element(field('请输入头条标题')).toHaveValue('三月的茶山')
  await expect.element(field('请输入文本')).toHaveValue('露水还没干')
  pressBack()
  await answer('离开')
  // An empty object shows that the whole entry is removed, not just its fields blanked.
  await expect.poll(() => localStorage.VLM_UNFINISHED).toBe('{}')
})

it('keeps a draft for its author after an expired session, not after signing out', async () => {
  const headline = () => field('请输入头条标题')
  const form = (title: string) => ({ article: newDraft(), blocks: [{ ...newBlock('title', 0), title }] })
  // The key starts with the user id 1001, the account of 13800000001. mine holds the unsaved form
  // and was the state it started from; here they differ in the title.
  const world = await visit('/pages/login/login', { signedIn: true, stored: { VLM_UNFINISHED: { '1001/article': { mine: form('三月的茶山'), was: form('') } } } })
  async function signIn(mobile: string) {
    $inLogin(world.signIn(mobile) as Parameters<typeof $inLogin>[0])
    await expect.poll(route).toBe('pages/tabbar/local')
    $navigateToPage('/pages/creationImgText/index')
  }
  // This call ends the session but leaves the draft, while $outLogin below removes it. In between,
  // another account signs in and must see an empty headline.
  $resetLogin()
  await signIn('13800000002')
  await expect.element(headline()).toHaveValue('')
  await signIn('13800000001')
  await answer('继续编辑')
  await expect.element(headline()).toHaveValue('三月的茶山')
  $outLogin()
  await signIn('13800000001')
  await expect.element(headline()).toHaveValue('')
})

it('opens one sheet after several taps on a slow line', async () => {
  const world = createWorld()
  const releaseReply = world.holdReply('/app/head/headCategory/pageHeadCategory')
  const { id } = world.articles.find(({ userId }) => userId === me(world).id)!
  await visit(`/pages/creationImgText/submit?id=${id}`, { world, signedIn: true })
  await expect.element(button('+话题')).toBeVisible()
  // The loop uses native clicks and awaits nothing, so all three taps land before the held reply
  // is released.
  for (let taps = 0; taps < 3; taps++)
    (button('+话题').element() as HTMLElement).click()
  releaseReply()
  await expect.element(page.getByText('美食', { exact: true }).last()).toBeVisible()
  expect(page.getByRole('button', { name: '取消', exact: true }).elements()).toHaveLength(1)
})

it('saves only the fields that the author has changed', async () => {
  const world = await visit('/pages/tabbar/local', { signedIn: true })
  const article = world.articles.find(({ userId }) => userId === $userInfo().id)!
  // The server returns absolute picture addresses.
  const record = () => JSON.parse(JSON.stringify(article).replaceAll(location.origin, ''))
  const before = record()
  $navigateToPage(`/pages/creationImgText/submit?id=${article.id}`)
  await expect.poll(route).toBe('pages/creationImgText/submit')
  await row('发布状态').click()
  await page.getByRole('button', { name: '草稿' }).click()
  pressBack()
  await answer('继续编辑')
  // The description changes on another phone.
  article.describeText = '新的描述'
  await button('保存').click()
  await expect.poll(route).toBe('pages/tabbar/local')
  // Status 0 is the author's own change, and the description is the one from the other phone. If
  // the save sent the whole form as it was loaded, the old description would overwrite the new
  // one.
  expect(record()).toEqual({ ...before, status: 0, describeText: '新的描述' })
})

it('lists the goods in the order of the blocks', () => {
  // 12 is recommended in two blocks and stays in the result twice, while the text block adds
  // nothing: [11, 12] and [12, 13] give 11,12,12,13.
  const blocks = [{ type: 'goods', goodsIds: [11, 12] }, { type: 'text' }, { type: 'goods', goodsIds: [12, 13] }]
  expect(goodsLink({ ...newDraft(), content: JSON.stringify(blocks) })).toBe('11,12,12,13')
})
