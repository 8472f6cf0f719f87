/*
 * Tests the parts of the goods editor on their own: the description blocks, the strip of pictures
 * and videos, and the number field. `edit` shows a component as a screen and stands in for its
 * parent, so a test works on the page and reads the result from the returned ref.
 */
import type { Block, Media } from '@/records/common'
import { screen } from '@tests/app'
import { picture, willChoose } from '@tests/files'
import { visitHost } from '@tests/host'
import { button, row, sheet } from '@tests/person'
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { h, ref } from 'vue'
import DescriptionEditor from './description-editor.vue'
import { cleanFigure } from './figures'
import MediaStrip from './media-strip.vue'
import NumberField from './number-field.vue'

/** Opens a component as a screen and returns its edited value. */
async function edit<Value>(component: any, first: Value, props: object = {}) {
  // Each update goes into this ref and back to the component as its `modelValue`, so later taps
  // work on the changed value.
  const value = ref(first)
  await visitHost({ setup: () => () => h(component, { ...props, 'modelValue': value.value, 'onUpdate:modelValue': (now: any) => value.value = now }) }, { signedIn: true })
  return value
}

it('adds, changes and moves blocks of a description', async () => {
  const blocks = await edit<Block[]>(DescriptionEditor, [{ type: 'text', text: '甲' }, { type: 'image', img: '/media/goods/6111.webp' }])
  await button('+ 文字').click()
  await sheet().getByRole('textbox').fill('乙')
  await sheet().getByRole('button', { name: '保存' }).click()
  await expect.poll(() => blocks.value.map(({ text }) => text)).toEqual(['甲', undefined, '乙'])

  const change = async (place: number, way: string) => {
    await button(`修改第${place}段`).click()
    // Takes the last match, because buttons of the same name may come earlier on the page.
    await page.getByRole('button', { name: way, exact: true }).last().click()
  }
  await change(3, '上移')
  // The first block can't move further up, so this tap changes nothing. Only the move of 乙 above
  // the picture shows in the order below.
  await change(1, '上移')
  await expect.poll(() => blocks.value.map(({ text }) => text)).toEqual(['甲', '乙', undefined])
  await change(2, '编辑')
  await expect.element(sheet().getByRole('textbox')).toHaveValue('乙')
  await sheet().getByRole('textbox').fill('丙')
  await sheet().getByRole('button', { name: '保存' }).click()
  await change(1, '删除')
  await expect.poll(() => blocks.value.map(({ text }) => text)).toEqual(['丙', undefined])
})

it('accepts ten pictures and videos and marks the main picture', async () => {
  const entry = (name: string): Media => ({ type: 'image', url: `/media/goods/${name}.webp` })
  // Makes nine entries, three and then six, with 6111 in twice. Equal entries must still be
  // deleted and moved one by one.
  const media = await edit<Media[]>(MediaStrip, ['6111', '6112', '6111', ...Array.from({ length: 6 }, (_, index) => `612${index}`)].map(entry))
  // Two pictures are chosen but only one place is left, so the strip stops at ten.
  willChoose(await picture(), await picture(9))
  await button('添加图片或视频').click()
  await page.getByText('上传图片').click()
  await expect.poll(() => media.value.length).toBe(10)
  await expect.element(row('添加图片或视频')).not.toBeInTheDocument()
  await button('删除：1').click()
  expect(media.value[0]).toEqual(entry('6112'))
  // Waits until no row is disabled before the next move.
  await expect.poll(() => document.querySelector('li[aria-disabled=true]')).toBeNull()
  ;(button('下移').first().element() as HTMLElement).click()
  // After the deletion 6112 came first, followed by the second 6111. Moving it down swaps the two.
  await expect.poll(() => media.value.slice(0, 2)).toEqual([entry('6111'), entry('6112')])
})

// Amounts keep two decimals, and counts are whole with at most four digits: 1,0005 loses its comma
// and then its last digit. The value is compared after the field has lost focus.
it.each([
  ['amount', '-3', ''],
  ['amount', '12.345', '12.34'],
  ['amount', '.5', '0.5'],
  ['amount', '5.', '5'],
  ['count', '-5', '0'],
  ['count', '12.7', '12'],
  ['count', '007', '7'],
  ['count', '1x', '1'],
  ['count', '1,0005', '1000'],
])('cleans the %s "%s" to "%s" while typing', async (kind, typed, expected) => {
  const value = await edit(NumberField, '', { label: '售价', unit: '元', kind })
  await screen().getByRole('textbox', { name: '售价' }).click()
  // Types key by key, because the field cleans after each key.
  await userEvent.keyboard(typed)
  ;(document.activeElement as HTMLElement).blur()
  expect(value.value).toBe(expected)
})

it('cleans pasted numbers', () => {
  // Signs, units and separators are dropped, full-width digits become plain ones, and of a range
  // only the first number counts.
  expect([cleanFigure.amount(' ￥1,280.50元'), cleanFigure.amount('10~20'), cleanFigure.count('１，０００ 件')]).toEqual(['1280.50', '10', '1000'])
})
