import { currentPeriod } from '../period'

/**
 * The open attempt to link an account of another service. The service returns its code by an address that any app
 * could call, so a code is only accepted with the attempt's `state`. An attempt ends with the session and the event,
 * so that an account is never linked to another person.
 */
let attempt: { state: string; period: AbortSignal; onCode: (code: string) => void } | undefined

/** Begins an attempt; the returned state is sent with the request, and must come back with the code. */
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
