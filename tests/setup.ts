import { afterEach, beforeEach } from 'vitest'
import { sight } from '@/platform/finger'
import { closeApp } from './app'

beforeEach(() => {
  // Tests see at once what has changed.
  sight.time = 0
})
afterEach(closeApp)
