import type { SellerSpec } from '@/records/seller'
import { sameId } from '@/app/api/readers'

type Stocked = Pick<SellerSpec, 'id' | 'stockNumber'>

/** What belongs together: whoever has typed one of its figures has decided on all of them. */
const GROUPS = [['stockNumber'], ['purchasePrice', 'price', 'linePrice', 'luckyPrice', 'hasPub', 'pubHirePrice']] as const

const text = (spec: Partial<SellerSpec>, key: keyof SellerSpec) => `${spec[key] ?? ''}`

/**
 * Goods go on being sold while they are edited, and others may price them anew, but they are saved whole. Where nobody
 * has typed another stock or price here since they were `read`, they are saved as they stand by `now`.
 */
export function editedSpecs<Goods extends { shopGoods?: Stocked[] }>(detail: () => Promise<Goods>) {
  const specIn = (goods: Goods | undefined, { id }: Stocked): Partial<SellerSpec> | undefined => goods?.shopGoods?.find(spec => sameId(spec.id, id))
  let before: Goods | undefined
  return {
    read: async () => before = await detail(),
    async now<Spec extends Stocked>(specs: Spec[]) {
      const goods = await detail()
      return specs.map((spec) => {
        const [was, is] = [specIn(before, spec), specIn(goods, spec)]
        const untouched = was && is ? GROUPS.filter(keys => keys.every(key => text(spec, key) === text(was, key))).flat() : []
        return { ...spec, ...Object.fromEntries(untouched.flatMap(key => key in spec ? [[key, is![key]]] : [])) }
      })
    },
  }
}
