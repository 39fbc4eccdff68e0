import { appCfg } from '../config'

/**
 * What is on its way, by its session: the platform books it to the event that this is at by then. Who has
 * signed in since waits for nothing of it.
 */
const sending = new Map<Promise<unknown>, typeof appCfg.sessionId>()

export function noteSending(answering: Promise<unknown>): void {
  sending.set(answering, appCfg.sessionId)
  answering.finally(() => sending.delete(answering))
}

const ofSession = () => [...sending.keys()].filter((one) => sending.get(one) === appCfg.sessionId)

export const isSending = (): boolean => ofSession().length > 0

export const allSent = (): Promise<unknown> => Promise.all(ofSession())
