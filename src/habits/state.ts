import type { DailyChallengeReply } from './daily-reply'

export type CustomChallenge = {
  id: string | number
  header: string
  content: string
  /** 1 or "1" once the participant has met the challenge. */
  earned: string | number
  /** 1 or "1" if participants may tick the challenge themselves. */
  clickable: string | number
  additional_resources: string
  ga_tag: string
  ga_category: string
  color: string
  /** The last tick is sent, but not answered yet. */
  isBeingSent?: boolean
  /** People have unfolded the resources. */
  isOpen?: boolean
}

export type CustomChallengeWeek = {
  week: string | number
  /** 1 or "1" if there is a week before this one. */
  previous_week: string | number
  /** 1 or "1" if there is a week after this one. */
  next_week: string | number
  challenge_list: CustomChallenge[]
}

export const habitsState = {
  event: () => ({
    /** The latest reply, with changes since. */
    dailyChallengeData: undefined as DailyChallengeReply | undefined,
    /** The loaded weeks, by number. */
    customChallengesData: {} as Record<number, CustomChallengeWeek>,
    /** The number of the week that the card shows. */
    customChallengesWeek: 0,
    /** The number of the week that people have turned to since they came to home. */
    chosenChallengesWeek: undefined as number | undefined,
  }),
}
