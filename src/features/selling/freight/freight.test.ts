/*
 * Drives the screens for freight templates in a browser and compares the records in the simulated
 * `world` with what was typed. The tests cover saving with and without changes, a colleague's
 * change during editing, a draft after a press of the back button, and a deletion whose reply is
 * lost. Each test opens the list first and waits for the route after moving to another screen,
 * because the fields and buttons it uses next belong to that screen.
 */
import { route, screen } from '@tests/app'
import { answer, button, dialog, expectMessage, field, row } from '@tests/person'
import { SHOP, visitBackOffice } from '@tests/shopkeeper'
import { expect, it } from 'vitest'
import { userEvent } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

/**
 * Doesn't navigate: it waits until the app has arrived at the screen.
 */
const go = async (to: string) => await expect.poll(route).toBe(`pages/sellerManage/eCommerce/delivery/${to}`)

it('keeps a template\'s numbers and unchanged cities', async () => {
  const world = await visitBackOffice('eCommerce/delivery/index')
  const own = () => world.freights.filter(({ shopId }) => shopId === SHOP)
  // Copied, because `own()` returns the live records: a change made in place would otherwise show
  // on both sides of the comparison below.
  const [usual, ...others] = structuredClone(own())
  await button('编辑').first().click()
  await go('edit')
  await button('保存').click()
  await expectMessage('修改成功')
  await go('index')
  expect(own()).toEqual([usual, ...others])

  await button('添加运费模板').click()
  await go('edit')
  await button('保存').click()
  await expectMessage('请输入模板名称')
  await field('请输入模板名称').fill('按件算')
  await screen().getByRole('radio', { name: '按金额' }).click()
  await screen().getByRole('textbox', { name: '满…元包邮' }).fill('99')
  // `RULE_TEXTS` has no paid rule by amount, so this choice has to end at "0-0". The 99 belongs to
  // the rule left behind and must not be saved.
  await screen().getByRole('radio', { name: '否' }).click()
  const number = (label: string) => screen().getByRole('textbox', { name: label })
  // The cursor position must not change the number.
  await number('件内').click()
  // A 0 is shown as a blank field, so this gives 2. With a 0 in the field it would give 20.
  await userEvent.keyboard('{Home}2')
  await number('…元').first().fill('8')
  // A count can't be negative, so -5 is saved as 0. The amount below keeps two decimals and is cut
  // to 3.45, not rounded to 3.46.
  await number('每增加').fill('-5')
  await number('…元').last().fill('3.456')
  await row('设置限售区域').click()
  await go('city')
  await field('请输入城市').fill('拉萨')
  await row('拉萨').click()
  // Clearing the search brings back the other cities and must not drop 拉萨, which is already
  // chosen.
  await field('请输入城市').fill('')
  await row('安阳').click()
  await button('确定选择').click()
  await go('edit')
  await expect.element(row('拉萨市,安阳市')).toBeVisible()
  await button('保存').click()
  await expectMessage('添加成功')
  await go('index')
  expect(own().at(-1)).toMatchObject({ name: '按件算', rule: '0-0', numbers: [2, 8, 0, 3.45], cityIds: [540100, 410500] })
})

it('keeps the freight rule that a colleague has changed meanwhile', async () => {
  const world = await visitBackOffice('eCommerce/delivery/index')
  const template = world.freights.find(({ shopId }) => shopId === SHOP)!
  await button('编辑').first().click()
  await go('edit')
  await field('请输入模板名称').fill('新名')
  // Changes the record after the editor has loaded it, as a colleague's save would. The user has
  // touched only the name, so the kind of rule and its numbers must both come from here.
  Object.assign(template, { rule: '0-0', numbers: [1, 8, 1, 3] })
  await button('保存').click()
  await expectMessage('修改成功')
  expect(template).toMatchObject({ name: '新名', rule: '0-0', numbers: [1, 8, 1, 3] })
})

it('keeps a template\'s draft after going back', async () => {
  await visitBackOffice('eCommerce/delivery/index')
  await button('添加运费模板').click()
  await go('edit')
  await field('请输入模板名称').fill('新')
  pressBack()
  await expect.element(field('请输入模板名称')).toHaveValue('新')
  // Needs no polling, since the line above has already waited for the editor's field.
  expect(route()).toContain('delivery/edit')
})

it('warns after a lost reply, because the next template takes the place of a deleted one', async () => {
  const world = await visitBackOffice('eCommerce/delivery/index')
  const own = () => world.freights.filter(({ shopId }) => shopId === SHOP)
  const [first, ...others] = own()
  // The server deletes the template, but the app never gets the reply and can't tell whether it
  // worked.
  world.fault('/app/region/shopDistributeRules/deleteById', { lost: true, carriedOut: true })
  await button('删除').first().click()
  await expect.element(screen().getByText(first.name)).not.toBeInTheDocument()
  await expect.element(dialog.getByText(/可能已经成功/)).toBeVisible()
  await answer()
  await expect.element(dialog).not.toBeInTheDocument()
  // Exactly one template is gone: answering the dialog must not delete the one that moved up into
  // its place.
  expect(own()).toEqual(others)
})
