export type Query = Record<string, string>

/** A broken escape, as a hand-written address may hold one, stays as it is. */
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

/** "?a=1&b=2" from a plain record, in its order; any other value gives an empty query. */
export function buildQuery(params?: unknown) {
  if (!params || Object.getPrototypeOf(params) !== Object.prototype)
    return ''
  const pairs = Object.entries(params).map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(`${value ?? ''}`)}`)
  return pairs.length ? `?${pairs.join('&')}` : ''
}
