/**
 * Reloads the data if a change fails, because the server may have carried it out.
 *
 *     await refreshOnError($API.….http({ id }), orders.refresh)
 */
export async function refreshOnError<Reply>(change: Promise<Reply>, reload: () => unknown) {
  try {
    return await change
  }
  catch (reason) {
    void reload()
    throw reason
  }
}
