import { OFFLINE } from '@/app/api/http'

/**
 * Reloads the data if a change fails, because the server may have carried it out.
 *
 *     await refreshOnError($API.….http({ id }), orders.refresh)
 *
 * If the screen already shows the change, `undo` takes it back when the phone is offline: a reload would fail, too.
 */
export async function refreshOnError<Reply>(change: Promise<Reply>, reload: () => unknown, undo?: () => unknown) {
  try {
    return await change
  }
  catch (reason) {
    if (reason === OFFLINE)
      undo?.()
    void reload()
    throw reason
  }
}
