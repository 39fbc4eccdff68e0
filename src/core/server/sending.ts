/** The platform books what arrives to the event that the session is at by then. */
const sending = new Set<Promise<unknown>>()

export function noteSending(answering: Promise<unknown>): void {
  sending.add(answering)
  answering.finally(() => sending.delete(answering))
}

export const isSending = (): boolean => sending.size > 0

export const allSent = (): Promise<unknown> => Promise.all(sending)
