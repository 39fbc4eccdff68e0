/**
 * Linking an account of another service leaves the app and returns by an address that any app could
 * call. A code counts only while a link attempt is open, and only with that attempt's state.
 */
let attempt: { state: string; onCode: (code: string) => void } | undefined

/** Opens an attempt; the state travels with the request and must come back with the code. */
export function openLinkAttempt(onCode: (code: string) => void): string {
  attempt = { state: crypto.randomUUID(), onCode }
  return attempt.state
}

export function acceptLinkCode(code: string | null, state: string | null): void {
  if (!attempt || !code || state !== attempt.state) return
  const { onCode } = attempt
  attempt = undefined
  onCode(code)
}
