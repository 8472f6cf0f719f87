import { afterEach, beforeEach } from 'vitest'
import { sight } from '@/platform/finger'
import { closeApp } from './app'

beforeEach(() => {
  // Tests see at once what has changed.
  sight.time = 0
})
afterEach(async () => {
  // Where a test has minded quick taps, the next one begins when none counts as quick any more.
  if (sight.time)
    await new Promise(done => setTimeout(done, sight.time + 300))
  await closeApp()
})
