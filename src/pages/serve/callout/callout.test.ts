/*
 * Speaks a request for a service, edits the recognised text and sends it as a call, with a
 * simulated server and microphone. `holdToSpeak` imitates the finger on the button, and `open`
 * brings up the screen with an empty order list. The tests follow what becomes of the recording
 * when it is cancelled, silent, refused, left without a reply or sent while the user goes back.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, expectMessage, field } from '@tests/person'
import { beforeEach, expect, it, vi } from 'vitest'
import { pressBack } from '@/shell/backPress'

const CALL = '/app/ShopSerC/serCall'

// Grants the permission and supplies a generated audio stream, so no test needs a real device or a
// prompt.
beforeEach(() => {
  vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: 'granted' } as PermissionStatus)
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockImplementation(async () => new AudioContext().createMediaStreamDestination().stream)
})
const holdButton = () => button('长按说出您的需求')
const messageField = () => field('服务需求')

/** Holds the button until text appears, and releases it there or on the cancel button. */
async function holdToSpeak({ isCancelled = false, hasSpeech = true } = {}) {
  const element = holdButton().element()
  // A synthetic pointer can't be captured.
  element.setPointerCapture = () => {}
  const sendPointer = (type: string, { x, y }: { x: number, y: number }) => element.dispatchEvent(new PointerEvent(type, { clientX: x, clientY: y, bubbles: true }))
  const centerOf = (of: Element) => {
    const { left, top, width, height } = of.getBoundingClientRect()
    return { x: left + width / 2, y: top + height / 2 }
  }
  sendPointer('pointerdown', centerOf(element))
  // Releasing before any text appears would count as an unrecognised recording, which is what
  // `hasSpeech: false` is for.
  if (hasSpeech)
    await expect.element(messageField()).toHaveValue(expect.stringContaining('保姆'))
  if (isCancelled) {
    sendPointer('pointermove', centerOf(screen().element().querySelector('.van-icon-cross')!))
    await expect.element(screen().getByText('松开取消录音')).toBeVisible()
  }
  // Capture is switched off above, so the event that ends the hold has to be sent by hand.
  sendPointer('lostpointercapture', centerOf(element))
}

async function open() {
  const world = createWorld()
  world.serviceOrders = []
  await visit('/pages/serve/callout/index', { world, signedIn: true, stored: { VLM_DEFAULT_RECEIVE_ADDRESS: world.addresses[0] } })
  await expect.element(screen().getByText('例如：')).toBeVisible()
  return world
}

it('keeps nothing of a cancelled or unrecognised recording', async () => {
  await open()
  await holdToSpeak({ isCancelled: true })
  await expect.element(screen().getByText('例如：')).toBeVisible()
  await holdToSpeak({ hasSpeech: false })
  await expectMessage('没有识别到内容')
  expect(button('发送').query()).toBeNull()
})

it('sends one call with the edited text and confirms only a successful one', async () => {
  const world = await open()
  await holdToSpeak()
  // Clearing the text must stop the call, even though there is a recording.
  await messageField().fill('')
  await button('发送').click()
  await expectMessage('请描述您要查询的服务')
  await button('重新录音').click()

  await holdToSpeak()
  await messageField().fill('找一个会做饭的保姆')
  // A refused call opens the waiting screen too, but it must not claim success there.
  world.fault(CALL, { msg: '系统繁忙' })
  await button('发送').click()
  await expect.poll(route).toBe('pages/serve/callout/wait')
  await answer()
  await expect.element(screen().getByText('已发起呼叫!')).not.toBeInTheDocument()
  // This call reaches the server, but its reply is lost. The order checked below comes from it.
  world.fault(CALL, { lost: true, carriedOut: true })
  await button('重新呼叫').click()
  // The call may have succeeded, so the app asks before it sends another.
  await button('重新呼叫').click()
  await answer('取消')
  await expect.element(button('重新呼叫')).toBeVisible()
  const [{ path }] = world.files
  // One order proves that cancelling sent nothing. It holds the edited text and points to the
  // uploaded recording.
  expect(world.serviceOrders).toMatchObject([{ kind: 'call', state: 1, serInfo: '找一个会做饭的保姆', wordAddr: world.addresses[0].addressDetail, serSound: expect.stringContaining(path) }])
  await button('重新呼叫').click()
  await answer('仍要提交')
  await expect.element(screen().getByText('已发起呼叫!')).toBeVisible()
  history.back()
  await expect.poll(route).toBe('pages/tabbar/local')
})

it('keeps a sent recording from being sent again after going back', async () => {
  const world = await open()
  await holdToSpeak()
  const release = world.holdReply(CALL)
  await button('发送').click()
  // The call must be on its way before going back, or there would be no late reply.
  await expect.poll(() => world.requestInputs(CALL)).toHaveLength(1)
  pressBack()
  await expect.poll(route).toBe('pages/serve/callout/index')
  // While the outcome is open, the recording stays. Once the reply confirms the call, it must go,
  // so that it can't be sent twice.
  await expect.element(button('发送')).toBeVisible()
  release()
  await expectMessage('已发起呼叫!')
  await expect.element(holdButton()).toBeVisible()
  expect(button('发送').query()).toBeNull()
})
