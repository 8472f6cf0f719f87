import type { Numeric } from '@/records/user'
import { sendOnce } from '@/kit/sendOnce'

const again = () => $toolTipBox({ content: '上次提交没有收到答复，可能已经成功。请先核实，以免重复提交', confirmVal: '仍要提交' }).then(() => true, () => false)

/**
 * Books something for a person. When the answer to it was lost, it may have been booked all the same: whoever
 * tries again for that person is told so first. Undefined: they have left it at that.
 */
export function askBeforeAgain(what: string) {
  return (userId: Numeric, book: () => Promise<unknown>) =>
    sendOnce([`${what}/${userId}`], () => book().then(() => true), again)
}
