import { currentPeriod } from '../period'

/**
 * Linking an account of another service leaves the app and returns by an address that any app could
 * call. A code counts only while a link attempt is open, and only with that attempt's state; it ends
 * with the session and the event, so that nobody's account is linked to somebody else.
 */
let attempt: { state: string; period: AbortSignal; onCode: (code: string) => void } | undefined

/** Opens an attempt; the state travels with the request and must come back with the code. */
export function openLinkAttempt(onCode: (code: string) => void): string {
  attempt = { state: crypto.randomUUID(), period: currentPeriod(), onCode }
  return attempt.state
}

export function acceptLinkCode(code: string | null, state: string | null): void {
  if (!attempt || !code || state !== attempt.state || attempt.period.aborted) return
  const { onCode } = attempt
  attempt = undefined
  onCode(code)
}
