/** Hands the number to the phone's dialler. */
export function openDialler(number: string | number) {
  open(`tel:${encodeURIComponent(number)}`, '_self')
}
