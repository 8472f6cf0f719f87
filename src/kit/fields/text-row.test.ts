/*
 * Mounts the row with a label and a placeholder, and checks how filled text is cleaned and that a
 * tap on the label focuses the field.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it } from 'vitest'
import { h, ref } from 'vue'
import TextRow from './text-row.vue'

it.each([
  [true, '  \n ', ''],
  [true, ' 高山\n 云雾茶\t\n', '高山 云雾茶'],
  [false, '　　两段\n\n文字', '　　两段\n\n文字'],
  [false, ' \n', ''],
])('with oneLine %s, turns %j into %j', async (oneLine, pasted, expected) => {
  // Starts with a text that no case expects, so that an expected empty result proves that the row
  // emitted it.
  const text = ref('旧')
  await visitHost(() => h(TextRow, { 'label': '名称', 'placeholder': '名称', oneLine, 'modelValue': text.value, 'onUpdate:modelValue': (value: string) => text.value = value }))
  await screen().getByPlaceholder('名称').fill(pasted)
  expect(text.value).toBe(expected)
})

it('focuses the field after a tap on its label', async () => {
  await visitHost(() => h(TextRow, { label: '名称', placeholder: '请输入', modelValue: '' }))
  await screen().getByText('名称').click()
  await expect.element(screen().getByPlaceholder('请输入')).toHaveFocus()
})
