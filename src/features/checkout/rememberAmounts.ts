import { isEqual } from '@/app/isEqual'
import { toastBriefly } from '@/platform/feedback'

/**
 * Remembers all amounts that the user reads now. The returned function reloads them just before the payment. False: one
 * of them differs, and the user was told.
 */
export function rememberAmounts(amounts: () => unknown[], reload: () => Promise<unknown>) {
  const amountsShown = amounts()
  return async () => {
    await reload()
    const isSame = isEqual(amounts(), amountsShown)
    if (!isSame)
      toastBriefly('价格有变动，请确认后再支付')
    return isSame
  }
}
