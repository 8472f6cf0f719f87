/*
 * Opens the sheet through its exposed `stateChange` and reads the answers from the host's `save`
 * listener. The second argument of `stateChange` is a tag that returns as `otherParams`, by which
 * a host can tell its questions apart. The mock and the instance are shared by the tests, so both
 * are reset before each one, and the test body waits until the new instance is there.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { beforeEach, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import MAlertBottom from './m-alertBottom.vue'

const save = vi.fn()
let sheet: InstanceType<typeof MAlertBottom> | null

beforeEach(async () => {
  save.mockClear()
  sheet = null
  await visitHost(() => h(MAlertBottom, { ref: now => sheet = now as typeof sheet, onSave: save }))
  await expect.poll(() => sheet).toBeTruthy()
})

const tapSave = () => screen().getByRole('button', { name: '保存' }).click()
const shows = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

it('asks for both texts in turn, and hands them back with the host\'s tag', async () => {
  sheet!.stateChange({ state: true, title: '增加库存', inputNum: 2, pl: '库存', pl2: '价格', maxLength: 4, emptyTip: '请输入库存', emptyTip2: '请输入价格' }, 'stock')
  await tapSave()
  await shows('请输入库存')
  await screen().getByPlaceholder('库存').fill('123456')
  await tapSave()
  await shows('请输入价格')
  expect(save).not.toHaveBeenCalled()
  await screen().getByPlaceholder('价格').fill(' ')
  await tapSave()
  // One call only, although save was tapped three times: the two refused taps emit nothing. 123456
  // is cut to the limit of 4, and a space passes as a price.
  expect(save.mock.calls).toMatchObject([[{ value: { inputVal: '1234', inputVal2: ' ' }, otherParams: 'stock' }]])

  // The next opening knows nothing of this one.
  sheet!.stateChange({ state: true, title: '订单备注', type: 'textarea' })
  await expect.element(screen().getByPlaceholder('请输入')).toHaveValue('')
  await tapSave()
  // A textarea answers in `textareaVal` instead of `inputVal`. Without `emptyTip` the empty text
  // is accepted, and the tag is null rather than the earlier 'stock'.
  expect(save.mock.calls[1]).toMatchObject([{ value: { textareaVal: '' }, otherParams: null }])
})

it('a sex must be chosen where the host asks for one', async () => {
  sheet!.stateChange({ state: true, title: '性别', type: 'sex', emptyTip: '请选择性别' })
  await tapSave()
  await shows('请选择性别')
  await screen().getByRole('radio', { name: '女' }).click()
  await tapSave()
  expect(save.mock.calls).toMatchObject([[{ value: { sex: 2 } }]])
})

it('a tap beside it first puts the keyboard away', async () => {
  sheet!.stateChange({ state: true, title: '昵称' })
  const tapClose = () => screen().getByRole('button', { name: '关闭' }).click()
  // A height above 0 stands for an open keyboard. The first tap leaves `state` true, and only the
  // tap at height 0 closes the sheet.
  $store.sysConfig.updateKeyboardHeight(260)
  await tapClose()
  expect(sheet!.params.state).toBe(true)
  $store.sysConfig.updateKeyboardHeight(0)
  await tapClose()
  expect(sheet!.params.state).toBe(false)
})
