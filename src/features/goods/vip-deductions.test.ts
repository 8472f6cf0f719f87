import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it } from 'vitest'
import { h } from 'vue'
import VipDeductions from './vip-deductions.vue'

it('what a member saves is cut to whole cents, never rounded up', async () => {
  const levels = [[100, 88.888], [10, 9.995], [19.9, 18.8], ['16.90', '15']].map(([price, vipPrice]) => ({ price, vipPrice }))
  await visitHost(() => h(VipDeductions, { levels }))
  await expect.poll(() => screen().getByRole('listitem').elements().map(({ textContent }) => textContent))
    .toEqual(['11.11', '0', '1.1', '1.9'].map(amount => `${amount}可用抵扣金`))
})
