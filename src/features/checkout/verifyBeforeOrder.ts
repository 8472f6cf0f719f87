import type { Ref } from 'vue'
import type { CheckoutKind, Price } from './checkoutKind'
import { readAddressBook } from '@/app/addressBook'
import { toastBriefly } from '@/platform/feedback'
import { confirmAmountUnchanged } from './confirmAmountUnchanged'

const amounts = ({ goods, total, cash, deposit }: Price = {}) => [goods, total, cash, deposit].join()

/**
 * Just before something is ordered, all that its buyer goes by is read once more. They are told of the first thing
 * that has changed, and nothing is ordered then. Without an answer nobody knows: it rejects.
 */
export function verifyBeforeOrder<Choice extends object, Found extends Price>(
  kind: Pick<CheckoutKind<Choice, Found>, 'deliveryAddress' | 'verifyDetails' | 'reloadPriceData'>,
  { price, getOrderPrice }: { price: Readonly<Ref<Found | undefined>>, getOrderPrice: () => Promise<void> },
) {
  /** The address may have been changed on another phone, and the order would go there. */
  async function goesWhereShown() {
    const shown = kind.deliveryAddress?.()
    if (shown)
      await readAddressBook()
    const isSame = kind.deliveryAddress?.() === shown
    if (!isSame)
      toastBriefly('收货地址有变动，请确认后再支付')
    return isSame
  }

  async function isWhatWasShown() {
    const answer = await kind.verifyDetails?.() ?? true
    if (answer !== true)
      toastBriefly(answer)
    return answer === true
  }

  function costsTheSame() {
    async function reload() {
      await kind.reloadPriceData?.()
      const before = price.value
      await getOrderPrice()
      if (price.value === before)
        return Promise.reject()
    }
    return confirmAmountUnchanged(() => amounts(price.value), reload)
  }

  return { isAllAsShown: async () => await goesWhereShown() && await isWhatWasShown() && costsTheSame(), costsTheSame }
}
