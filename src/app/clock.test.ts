import { expect, it, vi } from 'vitest'
import { serverNow, syncClock } from './clock'

it('follows the server\'s clock, but not after a slow reply', () => {
  const now = Date.UTC(2024, 2, 5)
  vi.useFakeTimers({ toFake: ['Date'], now })
  const sync = (difference: number, duration: number) => {
    syncClock(new Date(now + difference).toUTCString(), now - duration)
    return serverNow() - now
  }
  expect(sync(-50_000, 300)).toBe(-50_000)
  expect(sync(-6000, 6000)).toBe(-50_000)
  syncClock(undefined, now)
  expect(serverNow() - now).toBe(-50_000)
  expect(sync(-4000, 4000)).toBe(0)
})
