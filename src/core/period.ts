/**
 * One person in one event; on the login page, nobody. A sign-in, a sign-out and a change of event each
 * begin a new one, and whatever belonged to the former ends with it.
 */
let now = new AbortController()

export const currentPeriod = (): AbortSignal => now.signal

export function beginPeriod(): void {
  const former = now
  now = new AbortController()
  former.abort()
}

/** Ends a box, a watch or a voice with its period; answers what takes that back. */
export function untilEnd(end: () => void): () => void {
  const period = currentPeriod()
  period.addEventListener('abort', end, { once: true })
  return () => period.removeEventListener('abort', end)
}

/** Who has left waits for no answer: there is none, at once. What was sent still arrives. */
export function whilePeriod<Answer>(answer: Promise<Answer>): Promise<Answer | undefined> {
  return new Promise((resolve, reject) => {
    const forget = untilEnd(() => resolve(undefined))
    answer.then(resolve, reject).finally(forget)
  })
}
