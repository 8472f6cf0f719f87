import type { Numeric } from '@/records/user'

/** A line of any order, as texts. */
export interface OrderedLine {
  id: Numeric
  img: string
  /** Higher than wide. */
  isPoster?: boolean
  /** Across the foot of the picture. */
  label?: string
  name: string
  /** In red after the name. */
  tag?: string
  /** In one line, or in several. */
  spec?: string | string[]
  /** Nothing else tells what it is, so no word of it is cut off: somebody has to pack it. */
  isWhole?: boolean
  /** What it would cost without deductions, struck out. */
  fullPrice?: string
  price?: string
  /** In grey below the price. */
  notes?: string[]
  count?: string
}
