import { storage } from '@/platform/storage'

/** Stores the last uncaught error, so that a developer can find it on the phone. */
export function $throw(error: unknown) {
  // Requests and dialogs reject with other values. The user has already seen their messages.
  if (!(error instanceof Error))
    return
  console.error(error)
  storage.set('errlog', { message: error.message, stack: error.stack })
}
