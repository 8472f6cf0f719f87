import { changeCount, UNANSWERED } from '@/app/api/http'
import { dialogs } from '@/app/dialogs'
import { createScreenCheck } from '@/shell/stack'

const WARNING = '刚才没有收到答复，可能已经成功。请先核实，以免重复操作'

/**
 * Tells the user if the reply to a change was lost. The reload that follows can put another row or the next step where the
 * user tapped, and a second tap would hit that. If a question names the thing before each change, this isn't needed.
 *
 *     await warnIfUnanswered($API.….http([id])).finally(list.refresh)
 */
export async function warnIfUnanswered<Reply>(change: Promise<Reply>) {
  const isStillHere = createScreenCheck()
  const changes = changeCount()
  try {
    return await change
  }
  catch (reason) {
    // If the count is the same, only a read has failed. Several orders can expire together: one dialog is enough.
    if (reason === UNANSWERED && changeCount() !== changes && isStillHere() && !dialogs.some(({ content }) => content === WARNING))
      void $toolTipBox({ content: WARNING, delCancel: true }).catch(() => {})
    throw reason
  }
}
