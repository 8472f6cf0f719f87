import type { User, Wallet } from '../people/users'

/** The books count in whole cents; requests and replies speak of yuan. What is less than a cent is dropped. */
export const cents = (yuan: unknown) => Math.floor(Number(yuan || 0) * 100 + 1e-6) || 0
export const yuan = (cents: number) => cents / 100

/** What an order costs and who bears it. */
export interface Bill {
  goods: number
  freight: number
  /** Deduction money, which the server applies by itself. */
  offset: number
  /** Consumption money and balance, as far as the buyer wished. */
  use: number
  money: number
  /** Welfare coupons, for goods that are paid in them. */
  gift: number
  /** What is left to pay in cash. */
  cash: number
}

export type Share = 'offset' | 'use' | 'money' | 'gift'
export const SHARES: Share[] = ['offset', 'use', 'money', 'gift']

/** How much consumption money and balance a buyer wants to spend. */
export type Wish = Pick<Wallet, 'use' | 'money'>

export interface Basket {
  goods: number
  freight: number
  /** The most that deduction money may cover. */
  deductible: number
  gift?: number
}

/** Every account gives what is wanted of it, what it holds or what is left to pay, whichever is least. */
export function calculateBill({ goods, freight, deductible, gift = 0 }: Basket, held: Wallet, wish: Wish): Bill {
  let cash = goods + freight
  const take = (...limits: number[]) => {
    const taken = Math.max(0, Math.min(cash, ...limits))
    cash -= taken
    return taken
  }
  const offset = take(held.offset, deductible)
  const use = take(held.use, wish.use)
  const money = take(held.money, wish.money)
  return { goods, freight, offset, use, money, gift, cash }
}

/** The bills of several shops' baskets in one checkout: what one of them uses up is gone for the next. */
export function calculateBills(baskets: Basket[], { wallet }: User, wish: Wish) {
  const held = { ...wallet }
  const left = { ...wish }
  return baskets.map((basket) => {
    const bill = calculateBill(basket, held, left)
    SHARES.forEach(account => held[account] -= bill[account])
    left.use -= bill.use
    left.money -= bill.money
    return bill
  })
}

/** The deduction rows that checkouts send: type 30 is consumption money, 40 the balance. */
export function wishOf(rows: { type: number | string, price: number | string }[] = []): Wish {
  const wanted = (type: number) => cents(rows.find(row => Number(row.type) === type)?.price)
  return { use: wanted(30), money: wanted(40) }
}

export const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)
