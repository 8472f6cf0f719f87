/** The size in bytes, or 0 on older iPhones, which don't report it. */
export const cacheSize = async () => (await navigator.storage.estimate?.())?.usage ?? 0

export async function clearCache() {
  const names = await caches.keys()
  await Promise.all(names.map(name => caches.delete(name)))
}
