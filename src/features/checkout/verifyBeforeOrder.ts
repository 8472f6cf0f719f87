import type { Ref } from 'vue'
import type { CheckoutKind, Price } from './checkoutKind'
import { readAddressBook } from '@/app/addressBook'
import { toastBriefly } from '@/platform/feedback'
import { rememberAmounts } from './rememberAmounts'

/** Everything that the buyer reads about the price. */
function amounts({ goods, freight, offset, accounts, total, deducted, cash, deposit, shops }: Price = {}) {
  return [
    [goods, freight, offset, total, deducted, cash, deposit],
    accounts?.map(({ used }) => used),
    shops?.map(({ shopOrderPrice, freight, shopGoodsCartVoList: lines = [] }) => [shopOrderPrice, freight, ...lines.map(({ goodsName, goodsSpecItem, price, goodsNumber }) => [goodsName, goodsSpecItem, price, goodsNumber])]),
  ]
}

/**
 * Call it when the buyer taps the pay button. The returned function reloads the address, the details and the price just
 * before an order. False: something has changed since the tap, and the buyer was told. It rejects if a request fails.
 */
export function verifyBeforeOrder<Choice extends object, KindPrice extends Price>(
  kind: Pick<CheckoutKind<Choice, KindPrice>, 'deliveryAddress' | 'verifyDetails' | 'reloadPriceData'>,
  { price, getOrderPrice }: { price: Readonly<Ref<KindPrice | undefined>>, getOrderPrice: () => Promise<void> },
) {
  const shown = kind.deliveryAddress?.()
  /** The buyer may have changed the address on another phone. */
  async function confirmAddressUnchanged() {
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

  const confirmPriceUnchanged = rememberAmounts(() => amounts(price.value), async () => {
    await kind.reloadPriceData?.()
    const before = price.value
    await getOrderPrice()
    if (price.value === before)
      return Promise.reject()
  })

  return async () => await confirmAddressUnchanged() && await confirmDetailsUnchanged() && confirmPriceUnchanged()
}
