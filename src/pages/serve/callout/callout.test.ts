import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, tells } from '@tests/person'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { pressBack } from '@/shell/backPress'

const CALL = '/app/ShopSerC/serCall'

beforeEach(() => {
  vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: 'granted' } as PermissionStatus)
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockImplementation(async () => new AudioContext().createMediaStreamDestination().stream)
})
afterEach(() => void vi.restoreAllMocks())

const holdButton = () => button('长按说出您的需求')
const need = () => screen().getByRole('textbox')

/** Holds the button until something was understood, and lets go there, or where one takes it back. */
async function say({ takesBack = false, says = true } = {}) {
  const element = holdButton().element()
  // A pointer that the test makes up can't be captured.
  element.setPointerCapture = () => {}
  const finger = (type: string, { x, y }: { x: number, y: number }) => element.dispatchEvent(new PointerEvent(type, { clientX: x, clientY: y, bubbles: true }))
  const middle = (of: Element) => {
    const { left, top, width, height } = of.getBoundingClientRect()
    return { x: left + width / 2, y: top + height / 2 }
  }
  finger('pointerdown', middle(element))
  if (says)
    await expect.element(need()).toHaveValue(expect.stringContaining('保姆'))
  if (takesBack) {
    finger('pointermove', middle(screen().element().querySelector('.van-icon-cross')!))
    await expect.element(screen().getByText('松开取消录音')).toBeVisible()
  }
  finger('lostpointercapture', middle(element))
}

async function open() {
  const world = createWorld()
  world.serviceOrders = []
  await visit('/pages/serve/callout/index', { world, signedIn: true, stored: { VLM_DEFAULT_RECEIVE_ADDRESS: world.addresses[0] } })
  await expect.element(screen().getByText('例如：')).toBeVisible()
  return world
}

it('what is taken back or wasn\'t understood leaves nothing', async () => {
  await open()
  await say({ takesBack: true })
  await expect.element(screen().getByText('例如：')).toBeVisible()
  await say({ says: false })
  await tells('没有识别到内容')
  expect(button('发送').query()).toBeNull()
})

it('calls out once with the words as corrected, and says so only when it is true', async () => {
  const world = await open()
  await say()
  await need().fill('')
  await button('发送').click()
  await tells('请描述您要查询的服务')
  await button('重新录音').click()

  await say()
  await need().fill('找一个会做饭的保姆')
  world.fault(CALL, { msg: '系统繁忙' })
  await button('发送').click()
  await expect.poll(route).toBe('pages/serve/callout/wait')
  await answer()
  await expect.element(screen().getByText('已发起呼叫!')).not.toBeInTheDocument()
  world.fault(CALL, { lost: true, carriedOut: true })
  await button('重新呼叫').click()
  // It may have been heard: nobody is to come twice.
  await button('重新呼叫').click()
  await answer('取消')
  await expect.element(button('重新呼叫')).toBeVisible()
  const [{ path }] = world.files
  expect(world.serviceOrders).toMatchObject([{ kind: 'call', state: 1, serInfo: '找一个会做饭的保姆', wordAddr: world.addresses[0].addressDetail, serSound: expect.stringContaining(path) }])
  await button('重新呼叫').click()
  await answer('仍要提交')
  await expect.element(screen().getByText('已发起呼叫!')).toBeVisible()
  history.back()
  await expect.poll(route).toBe('pages/tabbar/local')
})

it('a user who leaves before the answer can\'t send the same recording again', async () => {
  const world = await open()
  await say()
  const release = world.holdReply(CALL)
  await button('发送').click()
  await expect.poll(() => world.requestInputs(CALL)).toHaveLength(1)
  pressBack()
  await expect.poll(route).toBe('pages/serve/callout/index')
  await expect.element(button('发送')).toBeVisible()
  release()
  await tells('已发起呼叫!')
  await expect.element(holdButton()).toBeVisible()
  expect(button('发送').query()).toBeNull()
})
