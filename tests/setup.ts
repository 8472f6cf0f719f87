import { afterEach, beforeEach } from 'vitest'
import { seeAll, sight } from '@/platform/finger'
import { closeApp } from './app'

beforeEach(() => {
  // Tests see at once what has changed, unless they `hurry`.
  sight.time = 0
  seeAll()
})
afterEach(closeApp)
