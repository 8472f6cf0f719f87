/**
 * For what may have been done already, by somebody else or by a tap whose answer was lost: it fails only while it
 * `isOpen` still. So a sheet that asked for it closes, and nobody fills in what there is no use for.
 * What was done all the same counts as `true`.
 */
export async function unlessOver<Answer>(sent: Promise<Answer>, isOpen: (reason: unknown) => Promise<boolean>) {
  try {
    return await sent
  }
  catch (reason) {
    if (await isOpen(reason))
      throw reason
    return true
  }
}
