import { PL } from '../pl'

/** Fills the participant's name into a greeting. Without a name, removes the placeholder and its comma. */
export function greetByName(greeting: string): string {
  // This is a text, despite its name.
  const name = PL.getUserInfoFirstName
  const placeholder = name ? '[FIRSTNAME]' : /,?\s*\[FIRSTNAME\]/
  // A function as the second argument, because `replace` would interpret a "$" in a string.
  return greeting.replace(placeholder, () => name)
}
