/*
 * Checks the offset between the server's and the phone's time with a frozen `Date`, so that the
 * expected differences are exact.
 */
import { expect, it, vi } from 'vitest'
import { serverNow, syncClock } from './clock'

it('follows the server\'s clock, but not the old date of a slow reply', () => {
  const now = Date.UTC(2024, 2, 5)
  vi.useFakeTimers({ toFake: ['Date'], now })
  const sync = (difference: number, duration: number) => {
    syncClock(new Date(now + difference).toUTCString(), now - duration)
    return serverNow() - now
  }
  expect(sync(-50_000, 300)).toBe(-50_000)
  // The change is exactly the 6000 ms that the reply took, not more, so the old offset stays.
  expect(sync(-56_000, 6000)).toBe(-50_000)
  syncClock(undefined, now)
  expect(serverNow() - now).toBe(-50_000)
  expect(sync(0, 300)).toBe(0)
  // Slow replies still correct a clock that is wrong by an hour.
  expect(sync(-3_600_000, 6000)).toBe(-3_600_000)
  // The offset is module state, so this sets it back to zero.
  sync(0, 0)
})
