import type { Ref } from 'vue'
import type { CheckoutKind, Price } from './checkoutKind'
import { readAddressBook } from '@/app/addressBook'
import { toastBriefly } from '@/platform/feedback'
import { confirmAmountUnchanged } from './confirmAmountUnchanged'

const amounts = ({ goods, total, cash, deposit }: Price = {}) => [goods, total, cash, deposit].join()

/**
 * Reloads the address, the details and the price just before an order. False: something has changed, and the buyer
 * was told. Rejects if a request fails.
 */
export function verifyBeforeOrder<Choice extends object, KindPrice extends Price>(
  kind: Pick<CheckoutKind<Choice, KindPrice>, 'deliveryAddress' | 'verifyDetails' | 'reloadPriceData'>,
  { price, getOrderPrice }: { price: Readonly<Ref<KindPrice | undefined>>, getOrderPrice: () => Promise<void> },
) {
  /** The buyer may have changed the address on another phone. */
  async function confirmAddressUnchanged() {
    const shown = kind.deliveryAddress?.()
    if (shown)
      await readAddressBook()
    const isSame = kind.deliveryAddress?.() === shown
    if (!isSame)
      toastBriefly('收货地址有变动，请确认后再支付')
    return isSame
  }

  async function confirmDetailsUnchanged() {
    const result = await kind.verifyDetails?.() ?? true
    if (result !== true)
      toastBriefly(result)
    return result === true
  }

  function confirmPriceUnchanged() {
    async function reload() {
      await kind.reloadPriceData?.()
      const before = price.value
      await getOrderPrice()
      if (price.value === before)
        return Promise.reject()
    }
    return confirmAmountUnchanged(() => amounts(price.value), reload)
  }

  return { confirmAllUnchanged: async () => await confirmAddressUnchanged() && await confirmDetailsUnchanged() && confirmPriceUnchanged(), confirmPriceUnchanged }
}
