/** What fails may have been carried out although nobody has heard of it: then the person sees how things are by now. */
export async function refreshOnError<Answer>(change: Promise<Answer>, read: () => unknown) {
  try {
    return await change
  }
  catch (reason) {
    void read()
    throw reason
  }
}
