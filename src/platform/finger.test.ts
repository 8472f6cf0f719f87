import { tapAt } from '@tests/person'
import { expect, it } from 'vitest'
import { sight, underFinger, untilSeen } from './finger'

it('what has had its time to be seen takes a tap at once', async () => {
  const [buy, other] = ['再次购买', '删除商品'].map((name) => {
    const button = document.body.appendChild(document.createElement('button'))
    button.textContent = name
    return button
  })
  sight.time = 200
  tapAt(40, 300, buy)
  const settle = underFinger()
  await untilSeen()
  settle()
  expect(tapAt(40, 300, other)).toBe(true)
})
