/*
 * Drives `askTexts` and `askText` with taps and keys on a signed-in screen, and checks both what
 * the sheet shows and what the promise gives back. Each call opens a sheet without being awaited
 * at once, because its promise settles only when the sheet is saved or closed, or when its screen
 * goes; the test acts on the sheet first and awaits afterwards. A result of `undefined` means
 * closed without saving, which differs from a saved empty text.
 */
import { route, screen, visit } from '@tests/app'
import { answer, button, expectMessage } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { userEvent } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'
import { back } from '@/shell/stack'
import { askText, askTexts } from './askText'

const SCREEN = 'pages/mine/set/index'
const shows = (text: string) => expectMessage(text)

beforeEach(async () => {
  await visit(`/${SCREEN}`, { signedIn: true })
  await expect.poll(route).toBe(SCREEN)
})

it('checks all texts and returns them unchanged', async () => {
  const stock = askTexts({ title: '增加库存', fields: [{ pl: '库存', maxLength: 4, emptyTip: '请输入库存' }, { pl: '价格', emptyTip: '请输入价格' }] })
  await button('保存').click()
  await shows('请输入库存')
  await screen().getByPlaceholder('库存').fill('123456')
  await button('保存').click()
  await shows('请输入价格')
  await screen().getByPlaceholder('价格').fill(' ')
  await button('保存').click()
  // The limit of 4 cuts the typed 123456 to 1234. A single space counts as filled in and comes
  // back untrimmed.
  expect(await stock).toEqual(['1234', ' '])

  const remark = askText({ title: '订单备注', type: 'textarea', text: '少辣' })
  const sheet = screen().getByRole('dialog', { name: '订单备注' })
  await sheet.getByRole('textbox').fill('')
  await sheet.getByRole('button', { name: '保存' }).click()
  expect(await remark).toBe('')

  // A number handed in comes back as a string, and its five digits survive the limit of 4 when
  // nobody edits them.
  const more = askText({ title: '补库存', text: 12000, maxLength: 4 })
  await screen().getByRole('dialog', { name: '补库存' }).getByRole('button', { name: '保存' }).click()
  expect(await more).toBe('12000')
})

it('returns undefined when the sheet or its screen closes', async () => {
  const typed = askText({ title: '昵称' })
  $store.sysConfig.updateKeyboardHeight(260)
  // The first tap only closes the keyboard.
  await button('关闭').click()
  $store.sysConfig.updateKeyboardHeight(0)
  await button('关闭').click()
  expect(await typed).toBeUndefined()

  const second = askText({ title: '家乡' })
  await expect.element(screen().getByRole('dialog', { name: '家乡' }).getByRole('textbox')).toHaveFocus()
  $store.sysConfig.updateKeyboardHeight(260)
  // One back press closes the sheet even while the keyboard is up, where the close button takes
  // two taps.
  pressBack()
  $store.sysConfig.updateKeyboardHeight(0)
  expect(await second).toBeUndefined()
  expect(route()).toBe(SCREEN)

  const third = askText({ title: '签名' })
  await expect.element(screen().getByRole('dialog', { name: '签名' })).toBeVisible()
  // Nobody answers here: the screen goes, and `onUnload` in `openSheet` resolves the promise, with
  // undefined because nothing was sent.
  back()
  expect(await third).toBeUndefined()
})

it('keeps the edited line of a long text visible', async () => {
  void askText({ title: '商品详情', type: 'textarea', text: '茶\n'.repeat(60) })
  const sheet = screen().getByRole('dialog', { name: '商品详情' })
  await sheet.getByRole('textbox').click({ position: { x: 40, y: 20 } })
  // The click puts the caret near the top, so Ctrl+End has to bring it down past 60 lines before
  // the character is typed.
  await userEvent.keyboard('{Control>}{End}{/Control}好')
  const [text, save] = [sheet.getByRole('textbox'), sheet.getByRole('button', { name: '保存' })].map(locator => locator.element().getBoundingClientRect())
  expect(text.bottom).toBeLessThan(save.bottom)
})

it('keeps a text that is refused after the user has tried to close the sheet', async () => {
  let refuse!: () => void
  void askText({ title: '个性签名', type: 'textarea', send: () => new Promise((_, reject) => refuse = () => reject(500)) })
  const sheet = screen().getByRole('dialog', { name: '个性签名' })
  await sheet.getByRole('textbox').fill('慢慢走，欣赏啊')
  await button('保存').click()
  // `send` is still pending, so `isSending` makes `openSheet` ignore this close. Only then does
  // `refuse` reject, and the typed text must still be there.
  pressBack()
  refuse()
  await expect.element(button('保存')).toBeEnabled()
  await expect.element(sheet.getByRole('textbox')).toHaveValue('慢慢走，欣赏啊')
})

it('asks before a long text is discarded', async () => {
  const remark = askText({ title: '商品详情', type: 'textarea' })
  const sheet = screen().getByRole('dialog', { name: '商品详情' })
  await sheet.getByRole('textbox').fill('三天写成的介绍')
  pressBack()
  await answer('继续编辑')
  await expect.element(sheet.getByRole('textbox')).toHaveValue('三天写成的介绍')
  pressBack()
  await answer('离开')
  expect(await remark).toBeUndefined()
})
