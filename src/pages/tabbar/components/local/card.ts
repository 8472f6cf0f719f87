/**
 * What the home tab calls on the card it shows, if the card has it. A card is as high as the screen under the
 * top bar at least (the frame sees to it), loads itself when it is created, and stands on the skin's colour.
 */
export interface HomeCard {
  /** The page has reached its bottom. */
  scrollData?: () => unknown
  /** Its own tool tab was tapped again. */
  refresh?: () => unknown
  /** The tab came to the front, with somebody signed in. */
  supermarketCart?: () => unknown
  /** A back press: closes what lies open. */
  cartIsClose?: () => unknown
}
