import { afterEach, vi } from 'vitest'
import { closeApp } from './app'

// Nothing of a test may reach the next one, also if it fails halfway.
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  return closeApp()
})
