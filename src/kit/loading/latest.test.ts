/*
 * Drives `latest` with promises that the test resolves by hand, so replies can arrive in any
 * order. `replies` holds one resolver per request actually sent, so its indexes also prove which
 * calls shared a request.
 */
import { expect, it } from 'vitest'
import { invalidatePendingReads } from '@/app/api/http'
import { latest, REPLACED } from './latest'

it('gives every caller the newest reply, although the oldest arrives last', async () => {
  const replies: ((state: string) => void)[] = []
  const load = latest((_tab: string) => new Promise<string>(reply => replies.push(reply)))
  const first = load('paid')
  // Without this, the second call would have the same key and change count, join the first request
  // and leave no `replies[1]`.
  invalidatePendingReads()
  const second = load('paid')
  replies[1]('sent')
  expect(await second).toBe('sent')
  invalidatePendingReads()
  const third = load('paid')
  replies[2]('delivered')
  expect(await third).toBe('delivered')
  replies[0]('new')
  // The first request belongs to the same series as the third, so its own 'new' is discarded for
  // the newest reply.
  expect(await first).toBe('delivered')

  const [replaced, shared] = [load('paid').catch(reason => reason), load('closed')]
  expect(load('closed')).toBe(shared)
  replies[4]('none')
  replies[3]('delivered')
  expect([await replaced, await shared, load.busy.value]).toEqual([REPLACED, 'none', false])

  // The user has gone to another tab and back.
  const [left, other, back] = [load('paid'), load('closed'), load('paid')].map(reply => reply.catch(reason => reason))
  replies.slice(5).forEach(reply => reply('delivered'))
  // The call for 'closed' in between starts a new series, so the first 'paid' call rejects
  // although the last one has equal arguments.
  expect([await left, await other, await back]).toEqual([REPLACED, REPLACED, 'delivered'])
})
