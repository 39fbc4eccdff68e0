import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import type { Chat } from './posts'

/** A step at the chat service that somebody waits for: its answer, or a word that there is none. */
export async function attempt<Answer>(
  step: (chat: Chat) => Promise<Answer>,
): Promise<Answer | undefined> {
  const period = currentPeriod()
  const answer = await showLoaderUntil(take(step).catch(() => undefined))
  if (period.aborted) return
  if (!answer) failureBox()
  return answer
}

async function take<Answer>(step: (chat: Chat) => Promise<Answer>): Promise<Answer | undefined> {
  const isConnected = await PL.initializeStreamChannel()
  return isConnected && PL.streamChat ? step(PL.streamChat) : undefined
}
