import { UNANSWERED } from '@/app/api/http'

/** Calls `undo` if the change fails, but not after a lost reply: the server may have carried it out. */
export async function onRefusal<Reply>(change: Promise<Reply>, undo: () => unknown) {
  try {
    return await change
  }
  catch (reason) {
    if (reason !== UNANSWERED)
      undo()
    throw reason
  }
}
