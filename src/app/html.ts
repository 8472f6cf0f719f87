const SIGNS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', '\'': '&#39;' }

/** Whatever isn't the app's own markup becomes text. */
function markup(value: unknown): string {
  if (Array.isArray(value))
    return value.map(markup).join('')
  return value instanceof Html ? `${value}` : `${value ?? ''}`.replace(/[&<>"']/g, sign => SIGNS[sign])
}

/** Markup that only `html` makes. A plain string is always shown as text. */
export class Html {
  #markup: string
  constructor(parts: TemplateStringsArray, inserted: unknown[]) {
    this.#markup = String.raw({ raw: parts }, ...inserted.map(markup))
  }

  toString() {
    return this.#markup
  }
}

/** Markup of the app's own; what is inserted into it is text: html`共<b>${count}</b>件` */
export const html = (parts: TemplateStringsArray, ...inserted: unknown[]) => new Html(parts, inserted)

export type Fact = [label: string, value: unknown]

/** Figures in the body of a dialog, each after its label. */
export function factRows(rows: Fact[]) {
  return html`<dl class="flex flex-col gap-16 text-28">${rows.map(([label, value]) =>
    html`<div class="flex justify-between gap-24"><dt class="shrink-0 text-faint">${label}</dt><dd class="min-w-0 text-right break-words text-ink">${value}</dd></div>`)}</dl>`
}
