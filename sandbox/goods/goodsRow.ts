/** A line of the goods tables, in the words of whoever sells it: amounts in yuan. */
export interface GoodsRow {
  id: number
  name: string
  subtitle: string
  shop: number
  /** The platform's category of the second level. */
  category: number
  /** The shop's own category. */
  shelf: number
  /** The county that a specialty comes from, by its official code. */
  from?: number
  sold: number
  /** What can be chosen: its name, price, price before and stock. */
  specs: [name: string, price: number, linePrice?: number, stock?: number][]
  /** What members get back in traffic value, on gifts. */
  lucky?: number
  /** The part of the price that deduction money may cover, where it isn't that of the kind. */
  deductible?: number
  /** A film that shows it, by its number. */
  film?: number
  /** The texts of the description. */
  about: string[]
}
