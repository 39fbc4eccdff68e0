import type { PersonName } from './state'

/** "Marcus Bell"; a part that is missing is left out. */
export const fullName = (name?: PersonName): string =>
  [name?.FirstName, name?.LastName].filter(Boolean).join(' ')
