/**
 * Opens a `tel:` link, encoded so that `*100#` becomes `*100%23`.
 */
export function openDialler(number: string | number) {
  open(`tel:${encodeURIComponent(number)}`, '_self')
}
