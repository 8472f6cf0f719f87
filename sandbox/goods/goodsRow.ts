/** A row of the goods seeds. Amounts are in yuan. */
export interface GoodsRow {
  id: number
  name: string
  subtitle: string
  shop: number
  /** The platform's second-level category. */
  category: number
  /** The shop's own category. */
  shopCategory: number
  /** The official code of the county that a specialty comes from. */
  from?: number
  sold: number
  specs: [name: string, price: number, linePrice?: number, stock?: number][]
  /** The traffic value that members get back for gifts. */
  lucky?: number
  /** The share of the price that deduction money may cover, if it differs from `DEDUCTIBLE`. */
  deductible?: number
  /** The number of its video in `media/videos/`. */
  video?: number
  /** The paragraphs of the description. */
  description: string[]
}
