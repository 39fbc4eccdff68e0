import type { ServerReply } from '../core/server/request'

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
