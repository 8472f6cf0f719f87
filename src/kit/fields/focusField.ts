/** A tap on the name of a line means its field, as everywhere: Vant does that only for fields of its own. */
export function focusField({ currentTarget }: Event) {
  (currentTarget as HTMLElement).querySelector<HTMLElement>('input, textarea')!.focus()
}
