/*
 * Drives the block editor in the browser and checks what taps and keys do to the list of blocks.
 * `openEditor` holds that list in a ref that feeds the editor and takes its updates, so a test
 * acts on the screen and then reads the data. Several checks hold on to one block and rely on
 * edits changing it in place.
 */
import type { CollageBlock, ImgTextBlock, TextBlock, VoiceBlock } from '@/records/blocks'
import { screen } from '@tests/app'
import { picture, willChoose } from '@tests/files'
import { visitHost } from '@tests/host'
import { doubleTap } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { h, ref } from 'vue'
import BlockEditor from './block-editor.vue'
import { newBlock } from './blocks'

async function openEditor(...first: ImgTextBlock[]) {
  const list = ref<ImgTextBlock[]>(first)
  await visitHost(() => h(BlockEditor, {
    'modelValue': list.value,
    'onUpdate:modelValue': value => list.value = value,
    'tools': ['text', 'crossline', 'image', 'audio'],
  }), { signedIn: true })
  // Names would otherwise match by part and regardless of case, so one name could find several
  // buttons.
  const tap = (name: string) => screen().getByRole('button', { name, exact: true }).click()
  async function add(name: string) {
    await tap('添加一条新的内容')
    await tap(name)
  }
  return { list, tap, add }
}

it('adds and removes one pair of quotation marks', async () => {
  const { list, tap, add } = await openEditor()
  await add('文字')
  // Taken once and read again after each edit, so the checks on `first` fail if the editor
  // replaces the block instead of changing it.
  const [first] = list.value as TextBlock[]
  expect(first).toMatchObject({ name: '文本', link: '', data: { link: '', quote: false }, style: { fontSize: '28rpx', fontWeight: '', textAlignLast: 'left' } })
  await userEvent.keyboard('“茶叶怕太阳')
  // The opening mark typed by hand isn't doubled: `styleText` strips it before it adds both marks.
  await tap('引用文本')
  expect(first.text).toBe('“茶叶怕太阳”')

  await add('文字')
  await expect.element(screen().getByRole('button', { name: '引用文本' })).toHaveAttribute('aria-pressed', 'false')
  await screen().getByText('1. 文本').click()
  await expect.element(screen().getByRole('button', { name: '引用文本' })).toHaveAttribute('aria-pressed', 'true')
  expect(list.value.map(block => (block as TextBlock).text)).toEqual(['“茶叶怕太阳”', ''])

  // Switching the quotation off removes both marks. Two steps bring the size from 28rpx to 24rpx,
  // where the button is disabled, and `style` and `data.style` must agree.
  await tap('引用文本')
  await screen().getByRole('tab', { name: '字号' }).click()
  await tap('减小字号')
  await tap('减小字号')
  await expect.element(screen().getByRole('button', { name: '减小字号' })).toBeDisabled()
  expect(first).toMatchObject({ text: '茶叶怕太阳', style: { fontSize: '24rpx' }, data: { quote: false, style: { fontSize: '24rpx' } } })
})

it('keeps the edited line above the tools and the keyboard open', async () => {
  await openEditor({ ...newBlock('text', 0), text: '茶\n'.repeat(60) })
  const text = screen().getByPlaceholder('请输入文本')
  await screen().getByText('1. 文本').click()
  await text.click({ position: { x: 40, y: 20 } })
  // The click has put the cursor near the top. This moves it to the end of the 60 lines, which
  // must then come into view above the tools.
  await userEvent.keyboard('{Control>}{End}{/Control}a')
  const tools = screen().getByRole('tab', { name: '链接' })
  await expect.poll(() => text.element().getBoundingClientRect().bottom).toBeLessThan(tools.element().closest('section')!.getBoundingClientRect().top)
  // A tap on a tool must leave the focus in the text, because losing it would close an on-screen
  // keyboard.
  await screen().getByRole('button', { name: '副标题' }).click()
  await expect.element(text).toHaveFocus()
})

it('picks a default layout for the number of pictures; two taps swap pictures', async () => {
  const { list, tap, add } = await openEditor()
  await add('拼图')
  const [block] = list.value as CollageBlock[]
  const layout = () => [block.data.tabIcon?.split('/').at(-1), block.urls.length, block.styles.length, block.data.imgNum]
  willChoose(...await Promise.all([1, 2, 3].map(width => picture(width))))
  await tap('点击选择图片，最多选择9个')
  await expect.poll(layout).toEqual(['num3-1.png', 3, 3, 3])

  await screen().getByRole('radio', { name: '方案6' }).click()
  // A copy, so that the order before the swap is still known afterwards.
  const urls = [...block.urls]
  await tap('图片1，换位')
  await tap('图片3，换位')
  expect(block.urls).toEqual([urls[2], urls[1], urls[0]])
  expect(layout()).toEqual(['num3-6.png', 3, 3, 3])
  // The second picture of this layout lies below the third.
  expect(block.styles[1].style).toMatchObject({ top: '705.3333333333333rpx', height: '342.6666666666667rpx', width: '750rpx' })

  // Another number of pictures replaces the chosen layout with the default one: num3-6 becomes
  // num2-1.
  await tap('删除图片2')
  expect(layout()).toEqual(['num2-1.png', 2, 2, 2])
  await tap('删除图片1')
  // The remaining picture has moved up, so it is now picture 1 too.
  await tap('删除图片1')
  expect(block).toMatchObject({ urls: [], styles: [], parentStyle: {}, data: { imgNum: 0, tabIcon: '' } })
})

it('moves blocks below the title and closes the tool of a deleted block', async () => {
  const { list, add } = await openEditor(newBlock('title', 0))
  for (const name of ['文字', '分割线', '文字'])
    await add(name)
  // Cuts off the random part, which has to be exactly ten digits, and leaves the type and the
  // index.
  const order = () => list.value.map(({ id }) => id.replace(/-\d{10}$/, ''))
  expect(order()).toEqual(['title-0', 'text-1', 'crossline-2', 'text-3'])

  ;(screen().getByRole('button', { name: '下移' }).elements()[0] as HTMLElement).focus()
  await userEvent.keyboard('{Enter}')
  expect(order()).toEqual(['title-0', 'crossline-2', 'text-1', 'text-3'])

  await screen().getByRole('button', { name: '删除' }).last().click()
  await expect.element(screen().getByRole('tab', { name: '链接' })).not.toBeInTheDocument()
  // Three blocks remain, so the new one gets index 3, which the deleted text had before.
  await add('拼图')
  expect(order()).toEqual(['title-0', 'crossline-2', 'text-1', 'image-3'])

  // The second tap of a double tap must not delete the block that moves up.
  await doubleTap(screen().getByRole('button', { name: '删除' }).first())
  expect(order()).toEqual(['title-0', 'text-1', 'image-3'])
})

it('stops the playback and records while the button is held', async () => {
  vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: 'granted' } as PermissionStatus)
  // Supplies a silent stream, so that recording needs no microphone.
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockImplementation(async () => new AudioContext().createMediaStreamDestination().stream)
  const url = '/static/audio/callout.mp3'
  const { list, tap } = await openEditor({ ...newBlock('audio', 0), url })
  await screen().getByText('1. 语音').click()
  await tap('播放语音')
  await expect.element(screen().getByRole('button', { name: '暂停语音' })).toHaveTextContent(/[1-9]s/)

  screen().getByRole('button', { name: '按住录音' }).element().focus()
  // Presses the space bar without releasing it, which holds the focused button down until `{/ }`.
  await userEvent.keyboard('{ >}')
  const voice = screen().getByRole('button', { name: '播放语音' })
  await expect.element(voice).toHaveTextContent(/[1-9]s/)
  await userEvent.keyboard('{/ }')
  await expect.poll(() => (list.value as VoiceBlock[])[0].url).not.toBe(url)
  vi.restoreAllMocks()
})
