const SIGNS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', '\'': '&#39;' }

/** Markup that only `html` makes. A plain string is always shown as text. */
export class Html {
  #markup: string
  constructor(parts: TemplateStringsArray, inserted: unknown[]) {
    this.#markup = String.raw({ raw: parts }, ...inserted.map(value => value instanceof Html ? value : `${value ?? ''}`.replace(/[&<>"']/g, sign => SIGNS[sign])))
  }

  toString() {
    return this.#markup
  }
}

/** Markup of the app's own; what is inserted into it is text: html`共<b>${count}</b>件` */
export const html = (parts: TemplateStringsArray, ...inserted: unknown[]) => new Html(parts, inserted)
