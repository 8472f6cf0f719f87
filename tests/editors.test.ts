/*
 * Holds back the reply to a save on two editing screens and checks that the text box can't be used
 * meanwhile.
 */
import { screen, visit } from '@tests/app'
import { button } from '@tests/person'
import { expect, it } from 'vitest'

it.each([
  ['/pages/creationImgText/submit?id=7151', '保存', /editHeadContent/],
  ['/pages/creationVideo/submit?id=7251', '发布', /editAppVideo/],
])('takes no text that would be lost when the save ends: %s', async (url, name, call) => {
  const world = await visit(url, { signedIn: true })
  const text = screen().getByRole('textbox').last()
  await expect.element(text).toBeVisible()
  const element = text.element()
  const releaseReply = world.holdReply(call)
  await button(name).click()
  // `closest` starts at the element itself, so `inert` may be on the text box or on any ancestor.
  await expect.poll(() => !!element.closest('[inert]')).toBe(true)
  releaseReply()
})
