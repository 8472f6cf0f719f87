import type { ProjectCategory } from '@/records/projects'

/**
 * What the home tab calls on the card it shows, if the card has it. A card loads itself when it is created and
 * stands on the skin's colour. The frame leaves it the whole height under the top bar, however little it shows.
 */
export interface HomeCard {
  /** Its own tool tab was tapped again. */
  refresh?: () => unknown
  /** The tab came to the front, with somebody signed in. */
  supermarketCart?: () => unknown
}

/** What a card needs to name to have projects of a type shown. */
export type ProjectType = Pick<ProjectCategory, 'id' | 'name'>
