/** The values that the device could not store: they last until the app ends. */
const unkept = new Map<string, string>()

/** Returns `undefined` if the storage throws, as it does when it is full or forbidden. */
function tried<Result>(step: () => Result): Result | undefined {
  try {
    return step()
  } catch {
    return undefined
  }
}

/** Stores texts by key, unencrypted; secrets go to `secureStore`. */
export const keyValueStore = {
  get: (key: string): string | undefined =>
    unkept.get(key) ?? tried(() => localStorage.getItem(key)) ?? undefined,
  /** Returns whether the device has stored the value. */
  set(key: string, value: string): boolean {
    const isKept =
      tried(() => {
        localStorage.setItem(key, value)
        return true
      }) ?? false
    if (isKept) unkept.delete(key)
    else unkept.set(key, value)
    return isKept
  },
  remove(key: string): void {
    unkept.delete(key)
    tried(() => localStorage.removeItem(key))
  },
}
