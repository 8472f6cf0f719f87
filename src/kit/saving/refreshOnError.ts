/** Reloads the data after a failed change, because the server may have carried it out. */
export async function refreshOnError<Reply>(change: Promise<Reply>, reload: () => unknown) {
  try {
    return await change
  }
  catch (reason) {
    void reload()
    throw reason
  }
}
