import { toastBriefly } from '@/platform/feedback'

/**
 * Just before something is paid: reads again what its amount is made of, which a shop or a second phone may have
 * changed. True while it is the amount that the person has seen; else they are told, and see the new one first.
 */
export async function confirmAmountUnchanged(amount: () => unknown, reload: () => Promise<unknown>) {
  const seen = amount()
  await reload()
  const isSame = amount() === seen
  if (!isSame)
    toastBriefly('价格有变动，请确认后再支付')
  return isSame
}
