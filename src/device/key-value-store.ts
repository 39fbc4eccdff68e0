/** Texts by key that survive a restart. Nothing secret belongs here. */
export const keyValueStore = {
  get: (key: string): string | undefined => localStorage.getItem(key) ?? undefined,
  set: (key: string, value: string): void => localStorage.setItem(key, value),
  remove: (key: string): void => localStorage.removeItem(key),
}
