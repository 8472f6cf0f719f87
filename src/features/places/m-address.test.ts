/*
 * Walks through the region picker from province to district and checks what `onSure` receives. The
 * first test uses the sandbox's own regions, the others put a fault into the world before the
 * visit, to lose the reply or replace it.
 */
import { createWorld } from '@sandbox/world'
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import MAddress from './m-address.vue'

const tap = (name: string) => screen().getByRole('button', { name, exact: true }).click()
/**
 * The texts keep the order of the document, which the exact comparison below relies on.
 */
const buttonTexts = () => screen().getByRole('button').elements().map(button => button.textContent.trim())

it('clears city and district after another province is chosen', async () => {
  const sure = vi.fn()
  await visitHost(() => h(MAddress, { show: true, onSure: sure }))
  for (const name of ['浙江省', '杭州市', '桐庐县'])
    await tap(name)

  // Opening the list of provinces keeps the choice.
  await tap('浙江省')
  // Other provinces may be listed too, so only these three are required.
  expect(buttonTexts()).toEqual(expect.arrayContaining(['杭州市', '桐庐县', '上海市']))
  await tap('上海市')
  // The first 上海市 is the chosen province, the last one the city on offer. 请选择 stands where the old
  // city was.
  expect(buttonTexts()).toEqual(['取消', '确定', '上海市', '请选择', '上海市'])
  await expect.element(screen().getByRole('button', { name: '确定' })).toBeDisabled()

  // Two buttons now have this name, so `tap` would be ambiguous. The list item is the city.
  await screen().getByRole('listitem').getByText('上海市').click()
  await tap('黄浦区')
  await tap('确定')
  await expect.poll(() => sure.mock.calls).toEqual([[{
    province: { id: 310000, extName: '上海市' },
    city: { id: 310100, extName: '上海市' },
    district: { id: 310101, extName: '黄浦区' },
  }]])
})

it('lets the user retry after loading the regions failed', async () => {
  const world = createWorld()
  world.fault('/app/sys/sysCity/getCityCache', { lost: true })
  await visitHost(() => h(MAddress, { show: true }), { world })
  await tap('加载失败，点击重试')
  await expect.element(screen().getByText('浙江省')).toBeVisible()
})

it('offers a city without districts as its own district', async () => {
  const world = createWorld()
  // The city has no `sysCityChildList`, so its id 441900 is expected for the district as well.
  world.fault('/app/sys/sysCity/getCityCache', { data: [{ id: 440000, extName: '广东省', sysCityChildList: [{ id: 441900, extName: '东莞市' }] }] })
  const sure = vi.fn()
  await visitHost(() => h(MAddress, { show: true, onSure: sure }), { world })
  await tap('广东省')
  await tap('东莞市')
  await screen().getByRole('listitem').getByText('东莞市').click()
  await tap('确定')
  // Until the first call `lastCall` is undefined, and the poll tries again.
  await expect.poll(() => sure.mock.lastCall?.[0]).toMatchObject({ city: { id: 441900 }, district: { id: 441900, extName: '东莞市' } })
})
