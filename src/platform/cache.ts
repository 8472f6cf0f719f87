/** Bytes that the app keeps only to be faster; older iPhones don't tell. */
export const cacheSize = async () => (await navigator.storage.estimate?.())?.usage ?? 0

export async function clearCache() {
  const names = await caches.keys()
  await Promise.all(names.map(name => caches.delete(name)))
}
