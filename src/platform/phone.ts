/** Hands the number to the phone's dialler. */
export function call(number: string | number) {
  open(`tel:${encodeURIComponent(number)}`, '_self')
}
