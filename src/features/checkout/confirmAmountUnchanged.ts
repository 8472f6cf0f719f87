import { toastBriefly } from '@/platform/feedback'

/** Reloads an amount just before the payment. False: it differs from the amount shown, and the user was told. */
export async function confirmAmountUnchanged(amount: () => unknown, reload: () => Promise<unknown>) {
  const amountShown = amount()
  await reload()
  const isSame = amount() === amountShown
  if (!isSame)
    toastBriefly('价格有变动，请确认后再支付')
  return isSame
}
