import type { User, Wallet } from '../people/users'

/** The server stores whole cents, requests and replies use yuan. Fractions of a cent are dropped. */
export const cents = (yuan: unknown) => Math.floor(Number(yuan || 0) * 100 + 1e-6) || 0
export const yuan = (cents: number) => cents / 100

/** The price of an order and how it is paid, in cents. */
export interface Bill {
  goods: number
  freight: number
  /** Deduction money, which the server applies by itself. */
  offset: number
  /** Consumption money and balance, up to the amounts that the buyer chose. */
  use: number
  money: number
  /** Welfare coupons, for goods that can only be paid with them. */
  gift: number
  /** The rest, which is paid in cash. */
  cash: number
}

export type Share = 'offset' | 'use' | 'money' | 'gift'
export const SHARES: Share[] = ['offset', 'use', 'money', 'gift']

/** The consumption money and balance that the buyer wants to use. */
export type Wish = Pick<Wallet, 'use' | 'money'>

export interface Basket {
  goods: number
  freight: number
  /** The highest deduction that the goods allow. */
  deductible: number
  gift?: number
}

/** Each account pays as much as the buyer chose, the balance allows and the price needs. */
export function calculateBill({ goods, freight, deductible, gift = 0 }: Basket, wallet: Wallet, wish: Wish): Bill {
  let cash = goods + freight
  const deduct = (...limits: number[]) => {
    const amount = Math.max(0, Math.min(cash, ...limits))
    cash -= amount
    return amount
  }
  const offset = deduct(wallet.offset, deductible)
  const use = deduct(wallet.use, wish.use)
  const money = deduct(wallet.money, wish.money)
  return { goods, freight, offset, use, money, gift, cash }
}

/** The bills of all shops in a checkout. Later bills can use only the money that earlier ones left. */
export function calculateBills(baskets: Basket[], { wallet }: User, wish: Wish) {
  const remainingWallet = { ...wallet }
  const remainingWish = { ...wish }
  return baskets.map((basket) => {
    const bill = calculateBill(basket, remainingWallet, remainingWish)
    SHARES.forEach(account => remainingWallet[account] -= bill[account])
    remainingWish.use -= bill.use
    remainingWish.money -= bill.money
    return bill
  })
}

/** Reads the deduction rows of a checkout: type 30 is consumption money, 40 the balance. */
export function readWish(rows: { type: number | string, price: number | string }[] = []): Wish {
  const amountOf = (type: number) => cents(rows.find(row => Number(row.type) === type)?.price)
  return { use: amountOf(30), money: amountOf(40) }
}

export const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)
