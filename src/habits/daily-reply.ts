import {
  address,
  dropOlderAnswers,
  fetchReply,
  isRefused,
  type ServerReply,
} from '../core/server/request'
import { type Answer, save, toPlatform } from '../core/server/save'

/** How a student keeps up the challenge that they have chosen. */
export type DailyChallengeReply = ServerReply & {
  student_data?: {
    /** On how many days it was met. */
    completed: number
    completedToday: boolean
    /** The number of the chosen challenge. */
    current?: string | number | null
  }
  /** What can be chosen, by number. */
  challenges?: Record<string, string>
}

const onlyLatest = 'getZEVDailyChallenges'

/** Nothing where the platform doesn't say. */
export async function askForDays(): Promise<DailyChallengeReply | undefined> {
  const { reply } = await fetchReply<DailyChallengeReply>(address(onlyLatest), {
    silent: true,
    onlyLatest,
  })
  return isRefused(reply) ? undefined : reply
}

/** Chooses a challenge for the days to come; what was asked for before tells of the former one. */
export async function chooseChallenge(
  card: string,
  name: string,
  challenge_number: string,
  call: Parameters<typeof toPlatform>[1] = {},
): Promise<Answer> {
  const send = toPlatform(address('updateZEVDailyChallenge', { challenge_number }), call)
  const answer = await save({ name, from: card, send })
  dropOlderAnswers(onlyLatest)
  return answer
}

/** Counts today for a challenge, once; answers how the student stands then. */
export async function countToday(
  card: string,
  name: string,
  challenge_number: string,
): Promise<DailyChallengeReply | undefined> {
  const url = address('updateZEVDailyChallengeCompleted', { challenge_number })
  const { isTaken, reply } = await save<DailyChallengeReply>({
    name,
    from: card,
    send: toPlatform(url, { type: 'GET', dataType: 'json' }),
    async hasArrived() {
      const days = await askForDays()
      return days?.student_data?.completedToday && days
    },
  })
  dropOlderAnswers(onlyLatest)
  return isTaken ? reply : undefined
}
