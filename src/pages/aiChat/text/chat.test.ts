import { createWorld } from '@sandbox/world'
import { screen, visit } from '@tests/app'
import { button } from '@tests/person'
import { expect, it } from 'vitest'

it('an answer comes in piece by piece and can be stopped; a question that failed is sent again', async () => {
  const world = createWorld()
  await visit('/pages/aiChat/text/chat', { world, signedIn: true })
  const field = screen().getByRole('textbox')
  world.fault('/chat', { lost: true })
  await field.fill('怎么写茶叶')
  await button('发送').click()
  await button('重新发送').click()
  await expect.element(screen().getByText(/关于“怎么写茶叶”/)).toBeVisible()
  await button('▣ 停止回复').click()
  await expect.element(button('换个回答')).toBeVisible()
  await expect.element(screen().getByText(/最后告诉读者/)).not.toBeInTheDocument()

  await button('换个回答').click()
  await expect.element(screen().getByText(/最后告诉读者可以怎么做。$/)).toBeVisible()
  await button('删除').first().click()
  await expect.element(screen().getByText('没有对话记录')).toBeVisible()
})
