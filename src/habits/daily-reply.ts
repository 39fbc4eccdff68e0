import {
  address,
  dropOlderAnswers,
  fetchReply,
  isRefused,
  type ServerReply,
} from '../core/server/request'
import { type Answer, save, toPlatform } from '../core/server/save'

/** The student's days with the chosen challenge, and the challenges to choose from. */
export type DailyChallengeReply = ServerReply & {
  student_data?: {
    /** The number of days on which the student met the challenge. */
    completed: number
    completedToday: boolean
    /** The number of the chosen challenge. */
    current?: string | number | null
  }
  /** The names of all challenges, by number. */
  challenges?: Record<string, string>
}

const endpoint = 'getZEVDailyChallenges'

/** Loads the student's days; undefined without an answer or after a refusal. */
export async function askForDays(): Promise<DailyChallengeReply | undefined> {
  const { reply } = await fetchReply<DailyChallengeReply>(address(endpoint), {
    silent: true,
    onlyLatest: endpoint,
  })
  return isRefused(reply) ? undefined : reply
}

/**
 * Chooses a challenge, and drops the answers to older requests, which still name the former one. `call` says how
 * the edition sends the choice: by POST, unless it names another way.
 */
export async function chooseChallenge(
  cardSelector: string,
  name: string,
  challenge_number: string,
  call: Parameters<typeof toPlatform>[1] = {},
): Promise<Answer> {
  const send = toPlatform(address('updateZEVDailyChallenge', { challenge_number }), call)
  const answer = await save({ name, from: cardSelector, send })
  dropOlderAnswers(endpoint)
  return answer
}

/** Counts today for a challenge, once at most; returns the student's days after that. */
export async function countToday(
  cardSelector: string,
  name: string,
  challenge_number: string,
): Promise<DailyChallengeReply | undefined> {
  const url = address('updateZEVDailyChallengeCompleted', { challenge_number })
  // The platform takes this entry by GET.
  const { isTaken, reply } = await save<DailyChallengeReply>({
    name,
    from: cardSelector,
    send: toPlatform(url, { type: 'GET', dataType: 'json' }),
    async hasArrived() {
      const days = await askForDays()
      return days?.student_data?.completedToday && days
    },
  })
  dropOlderAnswers(endpoint)
  return isTaken ? reply : undefined
}
