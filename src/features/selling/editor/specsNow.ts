import type { Matrix } from './spec-matrix/matrix'
import type { SellerSpec } from '@/records/seller'
import type { Numeric } from '@/records/user'
import { sameId } from '@/app/api/readers'
import { isSame } from '@/app/isSame'
import { asNow } from '@/kit/asNow'
import { SPEC_PRICES } from './priceRules'

/**
 * What is sold goes on being sold while it is edited, and others may price a spec anew. So each figure of a spec that
 * nobody has typed here is saved as it `is` by now, too. `prices` were checked together: whoever has typed one of them
 * has decided on all. `idOf` tells one from another.
 */
export function specsNow<Row extends object>(mine: Row[], was: Row[], is: Row[], prices: NoInfer<(keyof Row)[]>, idOf: (row: Row) => Numeric | undefined) {
  if (isSame(mine, was))
    return is
  return mine.map((row) => {
    const [before, now] = [was, is].map(rows => rows.find(other => idOf(other) && sameId(idOf(other), idOf(row))))
    const isPriced = before && prices.some(key => row[key] !== before[key])
    return { ...asNow(row, before, now), ...isPriced && Object.fromEntries(prices.map(key => [key, row[key]])) }
  })
}

export function matrixNow<Row extends { id?: Numeric }>(mine: Matrix<Row>, was: Matrix<Row>, is: Matrix<Row>, prices: NoInfer<(keyof Row)[]>): Matrix<Row> {
  return { ...isSame(mine, was) ? is : mine, rows: specsNow(mine.rows, was.rows, is.rows, prices, ({ id }) => id) }
}

/** For goods with a single spec. */
export function goodsNow<Draft extends { specs: SellerSpec[] }>(mine: Draft, was: Draft, is: Draft): Draft {
  return { ...asNow(mine, was, is), specs: specsNow(mine.specs, was.specs, is.specs, SPEC_PRICES, ({ id }) => id) }
}
