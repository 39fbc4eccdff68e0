type Names = { first_name?: string | null; last_name?: string | null }

/** "Ana Torres", or the only name that is known. */
export const fullName = ({ first_name, last_name }: Names): string =>
  [first_name, last_name].filter(Boolean).join(' ')
