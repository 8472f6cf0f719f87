import type { Numeric } from '@/records/user'
import { money } from '@/app/money'

interface Priced { price: Numeric }

/** The cheapest first; equal prices keep their order. */
export const sortByPrice = <Spec extends Priced>(specs: Spec[]) => [...specs].sort((one, other) => money(one.price).compare(other.price))
/** The one that stands for a goods with several specs. */
export const cheapestSpec = <Spec extends Priced>(specs: Spec[]) => sortByPrice(specs)[0]
