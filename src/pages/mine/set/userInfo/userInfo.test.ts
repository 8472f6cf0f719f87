/*
 * Exercises the profile editor with its photo cropper, single-field sheets, interest list and
 * background templates. Each change goes through the same save request, so the tests read that
 * path's recorded inputs to see exactly which fields were sent. They then compare the screen, the
 * app's own user record or the world's user with the result, and use lost requests and unusable
 * files to check that old values survive.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { picture, willChoose } from '@tests/files'
import { answer, button, expectMessage, me, row, sheet } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

const EDITOR = 'pages/mine/set/userInfo/index'
const SAVE = '/app/user/setUserinfo'

/**
 * The file chooser must be prepared before the tap that opens it. The answer confirms a prompt
 * that precedes the chooser, so this helper doesn't fit the case where permissions are already
 * granted.
 */
async function changePhoto(file?: File) {
  if (file)
    willChoose(file)
  else
    willChoose()
  await button('更换头像').click()
  await answer('继续')
}

it('crops, uploads and shows a new photo', async () => {
  const world = await visit(`/${EDITOR}`, { signedIn: true })
  await changePhoto()
  // The type says PNG but the content is plain text, so the fault shows up when the picture is
  // opened.
  await changePhoto(new File(['no picture'], 'me.png', { type: 'image/png' }))
  await expectMessage('图片无法打开，请换一张')
  await changePhoto(await picture(900, 400))
  await expect.element(button('完成')).toBeEnabled()
  // Back closes the cropper but not the editor, and nothing has been uploaded yet.
  pressBack()
  await expect.element(button('完成')).not.toBeInTheDocument()
  expect(route()).toBe(EDITOR)
  expect(world.files).toEqual([])

  await changePhoto(await picture(400, 900))
  await expect.element(button('完成')).toBeEnabled()
  // Turning the screen to landscape and back while the cropper is open must not spoil the square
  // crop checked below.
  await page.viewport(812, 375)
  await page.viewport(375, 812)
  await button('完成').click()
  await expect.poll(() => world.requestInputs(SAVE)).toHaveLength(1)
  const [{ icon }] = world.requestInputs(SAVE)
  await expect.poll(() => $userInfo().icon).toContain(icon)
  // The saved icon ends with the path of the uploaded file, which leads to the stored blob.
  // Decoding it gives the real size of the crop.
  const { width, height } = await createImageBitmap(world.files.find(({ path }) => icon.endsWith(path))!.blob)
  expect(width).toBe(height)
  expect(width).toBeGreaterThan(200)
})

it('opens the file chooser within the tap if the permissions are granted', async () => {
  const permissions = vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: 'granted' } as PermissionStatus)
  await visit(`/${EDITOR}`, { signedIn: true })
  willChoose(await picture(900, 400))
  // Taps directly instead of using `changePhoto`, because no prompt may come between the tap and
  // the chooser.
  await button('更换头像').click()
  await expect.element(button('完成')).toBeEnabled()
  permissions.mockRestore()
})

it('sends each field by itself and keeps the old value after a failure', async () => {
  const world = await visit(`/${EDITOR}`, { signedIn: true })
  await row('昵称').click()
  await sheet().getByRole('textbox').fill('')
  // An empty nickname is a valid value. With the request lost, the row has to keep the old name.
  world.fault(SAVE, { lost: true })
  await sheet().getByRole('button', { name: '保存' }).click()
  await expect.poll(() => world.requestInputs(SAVE)).toHaveLength(1)
  await expect.element(row('昵称')).toHaveTextContent('林小满')

  // The typed text stays in the field.
  await expect.element(sheet().getByRole('textbox')).toHaveValue('')
  await sheet().getByRole('button', { name: '保存' }).click()
  await expect.element(row('昵称')).toHaveTextContent('未设置')
  await row('性别').click()
  await sheet().getByRole('radio', { name: '男' }).click()
  await sheet().getByRole('button', { name: '保存' }).click()
  await expect.element(row('性别')).toHaveTextContent('男')

  // The calendar opens at the current birthday.
  await expect.element(row('生日')).toHaveTextContent('1992-03-15')
  await row('生日').click()
  await sheet().getByRole('button', { name: '上一年' }).click()
  // The step back changes the year and keeps the month, so this picks day 12 of the same month one
  // year earlier.
  await sheet().getByRole('button', { name: '12', exact: true }).click()
  await sheet().getByRole('button', { name: '确定' }).click()
  const birthday = '1991-03-12'
  await expect.element(row('生日')).toHaveTextContent(birthday)
  // The first request is the lost one. The repeat and the two later saves each carry a single
  // field.
  expect(world.requestInputs(SAVE).slice(1)).toEqual([{ nickName: '' }, { sex: 1 }, { birthday }])
})

it('shows a birthday in early 1970', async () => {
  const world = createWorld()
  // Months count from 0, so 1 is February. The result is about 35 days, or 3.02 billion
  // milliseconds: ten digits, as many as a present-day timestamp in seconds, yet it must be read
  // as milliseconds.
  me(world).birthdayTime = new Date(1970, 1, 5).getTime()
  await visit(`/${EDITOR}`, { world, signedIn: true })
  await expect.element(row('生日')).toHaveTextContent('1970-02-05')
})

it('keeps the names of interests after changes', async () => {
  const world = await visit(`/${EDITOR}`, { signedIn: true })
  await row('兴趣标签').click()
  await expect.poll(route).toBe('pages/mine/set/userInfo/likeTag')
  await expect.element(row('美食')).toHaveAttribute('aria-pressed', 'true')
  await expect.element(button('至少关注4个兴趣')).toBeDisabled()
  // A tap toggles. This one removes an interest and the next two add one each, so 3 - 1 + 2 = 4
  // reaches the minimum.
  await row('旅行').click()
  await row('户外').click()
  await row('读书').click()
  await button('确定').click()
  await expect.poll(route).toBe(EDITOR)
  await expect.element(row('兴趣标签')).toHaveTextContent('美食,电影,户外,读书')
  // New ids are appended in the order of the taps, so 4 follows 12 and the ids still match the
  // names.
  expect(me(world).likeTag).toBe('1,5,12,4')
  expect(localStorage.getItem('likeTag')).toBeNull()
})

it('saves a chosen background template', async () => {
  const world = await visit('/pages/mine/set/userInfo/templateBg', { signedIn: true })
  await button('提交').click()
  await expectMessage('请选择背景')
  await screen().getByRole('radio', { name: '模板2' }).click()
  await button('提交').click()
  await expect.poll(route).not.toContain('templateBg')
  const backIcon = expect.stringMatching(/valley\.jpg$/)
  expect(world.requestInputs(SAVE)).toEqual([{ backIcon }])
  expect($userInfo()).toMatchObject({ backIcon })
})
