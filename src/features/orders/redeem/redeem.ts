import type { Scanned } from '@/app/api/endpoint'
import type { DialogOptions } from '@/app/dialogs'
import type { Redeemed } from '@/records/projects'
import { handover } from '@/kit/screen/handover'
import { toastBriefly } from '@/platform/feedback'
import { createScreenCheck } from '@/shell/stack'

/** How the codes of one kind of orders are redeemed. */
export interface RedeemKind {
  scanned: Scanned<string, string, Redeemed>
  typed: (qrCode: string) => Promise<Redeemed>
  /** Shown before a code is redeemed. */
  question?: DialogOptions
  /** The sheet for typed codes stays open. */
  keepsSheet?: boolean
  /** The screen that shows the redeemed order. */
  success: string
}

/** Passes the redeemed order to the success screen. */
export const successlist = handover<Redeemed | undefined>('successlist')

/** Call it before redeeming. The result opens the success screen, or only shows a toast if the user has changed the screen. */
export function createSuccessOpener(screen: string) {
  const isStillHere = createScreenCheck()
  return (redeemed: Redeemed | undefined) => {
    if (!isStillHere())
      return toastBriefly('核销成功')
    successlist.give(redeemed)
    $navigateToPage(screen)
  }
}

/** Scans a code with the camera. Undefined: cancelled, or a code of another kind. */
export async function scanValidCode({ accepts }: Pick<Scanned<string, string, unknown>, 'accepts'>) {
  const code = await $scanCode().catch(() => undefined)
  if (code && accepts(code.result))
    return code.result
  if (code)
    toastBriefly('无效的二维码')
}
