import type { Numeric } from '@/records/common'

/** A line of any kind of order, as texts to show. */
export interface OrderedLine {
  id: Numeric
  img: string
  /** A portrait picture. */
  isPoster?: boolean
  /** Shown on the lower edge of the picture. */
  label?: string
  name: string
  /** Shown in red after the name. */
  tag?: string
  /** A list takes one line for each text. */
  spec?: string | string[]
  /** Shows name and spec in full, for the staff member who packs the order. */
  isWhole?: boolean
  /** The struck-through price without deductions. */
  fullPrice?: string
  price?: string
  /** Shown in grey below the price. */
  notes?: string[]
  count?: string
}
