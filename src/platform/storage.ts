/** Never throws. An unreadable value is undefined, and `set` returns false if the storage is full or blocked. */
export const storage = {
  get<Value>(key: string): Value | undefined {
    try {
      return JSON.parse(localStorage.getItem(key)!) ?? undefined
    }
    catch {
      return undefined
    }
  },
  set(key: string, value: unknown) {
    try {
      localStorage.setItem(key, JSON.stringify(value ?? null))
      return true
    }
    catch {
      return false
    }
  },
  remove(key: string) {
    try {
      localStorage.removeItem(key)
    }
    catch {}
  },
  /** Removes all other keys. */
  keepOnly(keys: string[]) {
    try {
      Object.keys(localStorage).filter(key => !keys.includes(key)).forEach(key => localStorage.removeItem(key))
    }
    catch {}
  },
}
