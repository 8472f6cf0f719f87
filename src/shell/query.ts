export type Query = Record<string, string>

/** Returns the text unchanged if it contains an invalid escape such as "100%". */
function decode(text: string) {
  try {
    return decodeURIComponent(text)
  }
  catch {
    return text
  }
}

export function parseQuery(search = ''): Query {
  const pairs = search.split('&').filter(Boolean).map((pair) => {
    const [key, ...value] = pair.split('=')
    return [decode(key), decode(value.join('='))]
  })
  return Object.fromEntries(pairs)
}

/** Returns a query such as "?a=1&b=2", or blank text if `params` is no plain object. */
export function buildQuery(params?: unknown) {
  if (!params || Object.getPrototypeOf(params) !== Object.prototype)
    return ''
  const pairs = Object.entries(params).map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(`${value ?? ''}`)}`)
  return pairs.length ? `?${pairs.join('&')}` : ''
}
