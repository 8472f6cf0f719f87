/** Focuses the field when its label is tapped. Vant does this only for its own inputs, not for those in a slot. */
export function focusField({ currentTarget }: Event) {
  (currentTarget as HTMLElement).querySelector<HTMLElement>('input, textarea')!.focus()
}
