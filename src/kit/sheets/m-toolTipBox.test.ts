/*
 * Checks that the dialog renders markup from the `html` template but shows interpolated user text
 * literally, and that a host may open the next question from inside its `sure` handler. The tag
 * given to `init` comes back with `sure`, which is how the handler knows which question was
 * answered.
 */
import { visitHost } from '@tests/host'
import { answer, dialog } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { html } from '@/app/html'
import MToolTipBox from './m-toolTipBox.vue'

it('shows markup in user text as text, and opens a second question', async () => {
  const name = '<img src=x onerror="alert(1)">&amp;'
  // The cast keeps TypeScript from narrowing `box` to null, since it is assigned only inside the
  // ref callback.
  let box: InstanceType<typeof MToolTipBox> | null = null as any
  const sure = vi.fn(tag => tag === 'submit' && box!.init({ content: `${name}\n已提交`, delCancel: true }, 'success'))
  await visitHost(() => h(MToolTipBox, { ref: instance => box = instance as typeof box, onSure: sure }))
  await expect.poll(() => box).toBeTruthy()

  box!.init({ title: '提现', confirmVal: '提交', content: html`到账<b>${name}</b>${html`<i>元</i>`}` }, 'submit')
  await expect.element(dialog.getByText(name)).toBeVisible()
  // The nested template keeps its `<i>`, while the name's `<img>` creates no element.
  expect(['b', 'i', 'img'].map(tag => dialog.element().querySelectorAll(tag).length)).toEqual([1, 1, 0])

  await answer('提交')
  await expect.element(dialog.getByText('已提交')).toBeVisible()
  expect(dialog.element().querySelector('img')).toBeNull()
  expect(dialog.getByRole('heading').element().textContent).toContain('温馨提示')
  await answer('确认')
  expect(sure.mock.calls).toEqual([['submit'], ['success']])
  expect(box!.params.state).toBe(false)
})
