import type { DailyChallengeReply } from './daily-reply'

export type CustomChallenge = {
  id: string | number
  header: string
  content: string
  /** Whether the participant has met it, and may say so: 1 or "1". */
  earned: string | number
  clickable: string | number
  additional_resources: string
  ga_tag: string
  ga_category: string
  color: string
  /** The platform has yet to answer to a tap. */
  isOnItsWay?: boolean
  /** Its resources are open. */
  isOpen?: boolean
}

export type CustomChallengeWeek = {
  week: string | number
  previous_week: string | number
  next_week: string | number
  challenge_list: CustomChallenge[]
}

export const habitsState = {
  event: () => ({
    /** As the card shows it. */
    dailyChallengeData: undefined as DailyChallengeReply | undefined,
    customChallengesData: {} as Record<number, CustomChallengeWeek>,
    /** The week that shows. */
    customChallengesWeek: 0,
  }),
}
