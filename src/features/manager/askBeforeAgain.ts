import type { Numeric } from '@/records/user'

/**
 * Books something for a person. When the answer to it was lost, it may have been booked all the same: whoever
 * tries again for that person is told so first. False: they have left it at that.
 */
export function askBeforeAgain() {
  let unsure: Numeric | undefined
  return async (userId: Numeric, book: () => Promise<unknown>) => {
    const content = '上次提交没有收到答复，可能已经成功。请先核实，以免重复提交'
    if (unsure === userId && !await $toolTipBox({ content, confirmVal: '仍要提交' }).catch(() => false))
      return false
    const isSent = $store.sysConfig.getNetworkType !== 'none'
    try {
      await book()
      unsure = undefined
      return true
    }
    catch (reason) {
      // The server's own refusals carry a code.
      if (isSent)
        unsure = reason === undefined ? userId : undefined
      throw reason
    }
  }
}
