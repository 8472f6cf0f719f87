/**
 * For what may have been done already, by somebody else or by a tap whose answer was lost: it fails only while it
 * `isOpen` still. So a sheet that asked for it closes, and nobody fills in what there is no use for.
 */
export async function unlessOver(sent: Promise<unknown>, isOpen: (reason: unknown) => Promise<boolean>) {
  try {
    await sent
  }
  catch (reason) {
    if (await isOpen(reason))
      throw reason
  }
}
