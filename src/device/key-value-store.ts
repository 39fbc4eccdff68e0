/** What the device refuses to keep is there as long as the app runs. */
const unkept = new Map<string, string>()

/** A full device, or one whose owner lets no page store anything, refuses each step. */
function tried<Result>(step: () => Result): Result | undefined {
  try {
    return step()
  } catch {
    return undefined
  }
}

/** Texts by key that survive a restart. Nothing secret belongs here. */
export const keyValueStore = {
  get: (key: string): string | undefined =>
    unkept.get(key) ?? tried(() => localStorage.getItem(key)) ?? undefined,
  /** Answers whether the device keeps it. */
  set(key: string, value: string): boolean {
    unkept.set(key, value)
    const isKept = tried(() => {
      localStorage.setItem(key, value)
      return true
    })
    if (isKept) unkept.delete(key)
    return isKept === true
  },
  remove(key: string): void {
    unkept.delete(key)
    tried(() => localStorage.removeItem(key))
  },
}
