import type { ProjectCategory } from '@/records/projects'

/**
 * Methods that the home tab calls on the visible card, if they exist. A card loads its data when it is created.
 * The card area always has the full height below the top bar.
 */
export interface HomeCard {
  /** Called when the user taps the card's own tool tab again. */
  refresh?: () => unknown
  /** Called when the home tab shows and the user is signed in. */
  supermarketCart?: () => unknown
}

export type ProjectType = Pick<ProjectCategory, 'id' | 'name'>
