/*
 * Runs the chat screen against a simulated server whose answers arrive in pieces. The tests act
 * while an answer is still growing, so they depend on catching the stream midway: by stopping it,
 * or by deleting an older exchange beneath it. The closing sentence of an answer serves as the
 * sign that it is complete.
 */
import { createWorld } from '@sandbox/world'
import { screen, visit } from '@tests/app'
import { asSoonAs, button, field } from '@tests/person'
import { expect, it } from 'vitest'

it('streams an answer, stops it, and resends a failed question', async () => {
  const world = createWorld()
  await visit('/pages/aiChat/text/chat', { world, signedIn: true })
  const input = field('请输入要发给VelmoraAI的内容')
  world.fault('/chat', { lost: true })
  await input.fill('怎么写茶叶')
  await button('发送').click()
  // The button moves while the answer grows, and the usual click would wait until it stops.
  const stopped = asSoonAs(() => !!screen().getByText(/关于“怎么写茶叶”/).query()).then(() => (button('▣ 停止回复').element() as HTMLElement).click())
  // The first request was lost with only the question in the list, hence the resend button. The
  // wait for the stop button was set up before this tap, so as not to miss the growing answer.
  await button('重新发送').click()
  await stopped
  await expect.element(button('换个回答')).toBeVisible()
  await expect.element(screen().getByText(/最后告诉读者/)).not.toBeInTheDocument()

  await button('换个回答').click()
  await expect.element(screen().getByText(/最后告诉读者可以怎么做。$/)).toBeVisible()
  await button('删除').first().click()
  await expect.element(screen().getByText('没有对话记录')).toBeVisible()
})

it('keeps the current answer complete when an earlier question is deleted', async () => {
  await visit('/pages/aiChat/text/chat', { world: createWorld(), signedIn: true })
  const input = field('请输入要发给VelmoraAI的内容')
  // Message 0 is the question and 1 its answer; `removeMsg` clears the lowest bit, so both delete
  // the same pair.
  for (const [question, messageIndex] of [['怎么写茶叶', 0], ['怎么写竹子', 1]] as const) {
    await input.fill(question)
    await button('发送').click()
    await expect.element(screen().getByText(/最后告诉读者可以怎么做。$/)).toBeVisible()
    await input.fill('那么标题呢')
    await button('发送').click()
    // The list holds three or four messages now. Deleting the first pair moves the growing answer
    // from index 3 to 1, and later pieces must follow it there.
    await button('删除').nth(messageIndex).click()
    await expect.element(screen().getByText(/关于“那么标题呢”[\s\S]*最后告诉读者可以怎么做。$/)).toBeVisible()
    await expect.element(button('换个回答')).toBeVisible()
    await button('清空对话').click()
  }
})
