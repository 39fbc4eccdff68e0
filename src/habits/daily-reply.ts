import { address, fetchReply, isRefused, type ServerReply } from '../core/server/request'
import { save, toPlatform } from '../core/server/save'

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

/** Nothing where the platform doesn't say. */
export async function askForDays(): Promise<DailyChallengeReply | undefined> {
  const url = address('getZEVDailyChallenges')
  const { reply } = await fetchReply<DailyChallengeReply>(url, { silent: true })
  return isRefused(reply) ? undefined : reply
}

/** Counts today for a challenge, once; answers how the student stands then. */
export async function countToday(
  card: string,
  name: string,
  challenge_number: string,
): Promise<DailyChallengeReply | undefined> {
  const url = address('updateZEVDailyChallengeCompleted', { challenge_number })
  let latest: DailyChallengeReply | undefined
  const { isTaken, reply = latest } = await save<DailyChallengeReply>({
    name,
    from: card,
    send: toPlatform(url, { type: 'GET', dataType: 'json' }),
    async hasArrived() {
      latest = await askForDays()
      return latest?.student_data?.completedToday
    },
  })
  return isTaken ? reply : undefined
}
