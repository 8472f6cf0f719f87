import type { SellerSpec } from '@/records/seller'
import { sameId } from '@/app/api/readers'

type Stocked = Pick<SellerSpec, 'id' | 'stockNumber'>

/**
 * Goods go on being sold while they are edited, but are saved with a stock. Where nobody has typed another since
 * they were `read`, that is what there is of them by `now`.
 */
export function editedStock<Goods extends { shopGoods?: Stocked[] }>(detail: () => Promise<Goods>) {
  const stockIn = (goods: Goods | undefined, { id }: Stocked) => goods?.shopGoods?.find(spec => sameId(spec.id, id))?.stockNumber
  let before: Goods | undefined
  return {
    read: async () => before = await detail(),
    async now<Spec extends Stocked>(specs: Spec[]) {
      const goods = await detail()
      return specs.map(spec => `${spec.stockNumber}` === `${stockIn(before, spec)}` ? { ...spec, stockNumber: stockIn(goods, spec) ?? spec.stockNumber } : spec)
    },
  }
}
