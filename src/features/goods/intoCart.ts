import { askBeforeAgain } from '@/kit/askBeforeAgain'

/** Puts something into the cart, by the ids of its specs: what lies there twice because an answer was lost is ordered twice. */
export const intoCart = askBeforeAgain('cart')
