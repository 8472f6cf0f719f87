/**
 * For what somebody else may have done first: when it fails and can't be tried again, there's nothing left to fill
 * in, and the sheet that asked for it may close. Only while it `isOpen` does a failure count as one.
 */
export async function leaveIfOver(sent: Promise<unknown>, isOpen: () => Promise<boolean>) {
  try {
    await sent
  }
  catch (reason) {
    if (await isOpen())
      throw reason
  }
}
