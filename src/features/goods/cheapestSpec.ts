import type { Numeric } from '@/records/common'
import { money } from '@/app/money'

interface Priced { price: Numeric }

/** Specs with equal prices keep their order. */
export const sortByPrice = <Spec extends Priced>(specs: Spec[]) => [...specs].sort((one, other) => money(one.price).compare(other.price))
/** The spec whose price is shown for goods with several specs. */
export const cheapestSpec = <Spec extends Priced>(specs: Spec[]) => sortByPrice(specs)[0]
