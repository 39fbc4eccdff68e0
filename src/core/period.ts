/**
 * The current period: one person in one event, or nobody on the login page. A sign-in, a sign-out and a change of
 * event each begin a new period, and abort the signal of the former one.
 */
let now = new AbortController()

export const currentPeriod = (): AbortSignal => now.signal

export function beginPeriod(): void {
  const former = now
  now = new AbortController()
  former.abort()
}

/** Calls `end` at the end of the current period, for example to close a dialog; returns what cancels that. */
export function untilEnd(end: () => void): () => void {
  const period = currentPeriod()
  period.addEventListener('abort', end, { once: true })
  return () => period.removeEventListener('abort', end)
}

/** Resolves to the answer, or to undefined as soon as the period ends. A sent request still arrives. */
export function whilePeriod<Answer>(answer: Promise<Answer>): Promise<Answer | undefined> {
  return new Promise((resolve, reject) => {
    const forget = untilEnd(() => resolve(undefined))
    answer.then(resolve, reject).finally(forget)
  })
}
