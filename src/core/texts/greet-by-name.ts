import { PL } from '../pl'

/** Fills the participant's name into a greeting, or removes its placeholder while the name isn't loaded. */
export function greetByName(greeting: string): string {
  const name = PL.getUserInfoFirstName
  // The name comes from a function, because `replace` would interpret a "$" in a string.
  return greeting.replace(name ? '[FIRSTNAME]' : /,?\s*\[FIRSTNAME\]/, () => name)
}
