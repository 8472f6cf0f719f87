import { storage } from '@/platform/storage'

/** Keeps the last uncaught error, for whoever looks into a phone that misbehaves. */
export function $throw(error: unknown) {
  // Requests and dialogs reject with a code, a word or nothing: the person has been told already.
  if (!(error instanceof Error))
    return
  console.error(error)
  storage.set('errlog', { message: error.message, stack: error.stack })
}
