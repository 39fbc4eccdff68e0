import { PL } from '../pl'

/** A greeting with the participant's name, or without the gap for it while that is not known. */
export function greetByName(greeting: string): string {
  const name = PL.getUserInfoFirstName
  return greeting.replace(name ? '[FIRSTNAME]' : /,?\s*\[FIRSTNAME\]/, () => name)
}
