const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', '\'': '&#39;' }

/** Escapes all values that weren't made by `html`. */
function toMarkup(value: unknown): string {
  if (Array.isArray(value))
    return value.map(toMarkup).join('')
  return value instanceof Html ? `${value}` : `${value ?? ''}`.replace(/[&<>"']/g, character => ENTITIES[character])
}

/** Safe markup. Only `html` creates it. */
export class Html {
  #markup: string
  constructor(parts: TemplateStringsArray, inserted: unknown[]) {
    this.#markup = String.raw({ raw: parts }, ...inserted.map(toMarkup))
  }

  toString() {
    return this.#markup
  }
}

/** Creates markup and escapes the inserted values: html`共<b>${count}</b>件` */
export const html = (parts: TemplateStringsArray, ...inserted: unknown[]) => new Html(parts, inserted)

export type Fact = [label: string, value: unknown]

/** Rows for a dialog, each with a label and a value. */
export function factRows(rows: Fact[]) {
  return html`<dl class="flex flex-col gap-16 text-28">${rows.map(([label, value]) =>
    html`<div class="flex justify-between gap-24"><dt class="shrink-0 text-faint">${label}</dt><dd class="min-w-0 text-right break-words text-ink">${value}</dd></div>`)}</dl>`
}
