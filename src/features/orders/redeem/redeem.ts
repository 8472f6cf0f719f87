import type { Scanned } from '@/app/api/endpoint'
import type { DialogOptions } from '@/app/dialogs'
import type { Redeemed } from '@/records/projects'
import { handover } from '@/kit/screen/handover'
import { toastBriefly } from '@/platform/feedback'
import { createScreenCheck } from '@/shell/stack'

/** How one kind of orders is handed out against the buyer's code. */
export interface RedeemKind {
  scanned: Scanned<string, string, Redeemed>
  typed: (qrCode: string) => Promise<Redeemed>
  /** Asked before a code is used up. */
  question?: DialogOptions
  /** The sheet for typed codes is still open afterwards. */
  keepsSheet?: boolean
  /** The screen that shows what was handed out. */
  success: string
}

/** What was handed out, for the screen that shows it. */
export const successlist = handover<Redeemed | undefined>('successlist')

/** Asked before a code is used up, it gives the way to show what was handed out: whoever has gone on meanwhile isn't taken away from there. */
export function showsRedeemed(screen: string) {
  const isStillHere = createScreenCheck()
  return (redeemed: Redeemed | undefined) => {
    if (!isStillHere())
      return toastBriefly('核销成功')
    successlist.give(redeemed)
    $navigateToPage(screen)
  }
}

/** Reads a code with the camera; undefined for none, and for one that belongs to something else. */
export async function scanCodeOf({ accepts }: Pick<Scanned<string, string, unknown>, 'accepts'>) {
  const code = await $scanCode().catch(() => undefined)
  if (code && accepts(code.result))
    return code.result
  if (code)
    toastBriefly('无效的二维码')
}
