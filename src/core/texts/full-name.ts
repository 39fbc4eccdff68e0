type Names = { first_name?: string | null; last_name?: string | null }

/** Some people have one name alone. */
export const fullName = ({ first_name, last_name }: Names): string =>
  [first_name, last_name].filter(Boolean).join(' ')
