import { PL } from '../pl'

/** Fills the participant's name into a greeting. Without a name, removes the placeholder and its comma. */
export function greetByName(greeting: string): string {
  const name = PL.getUserInfoFirstName
  const placeholder = name ? '[FIRSTNAME]' : /,?\s*\[FIRSTNAME\]/
  // The name comes from a function, because `replace` would interpret a "$" in a string.
  return greeting.replace(placeholder, () => name)
}
