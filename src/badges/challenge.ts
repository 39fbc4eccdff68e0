import { PL } from '../core/pl'

/** A goal for a limited time: a number of days in a row, a distance, or a task. */
export type Challenge = {
  badge_id: number | string
  title: string
  /** Markup. */
  description?: string | null
  image_url: string
  image_alt_text?: string | null
  sponsor?: string | null
  /** "daily_streak" counts days, and "self_reported" is what participants say. */
  badge_type?: string
  goal?: number | string | null
  progress_to_goal?: number | string | null
  days_until_start?: number | null
  days_left?: number | null
  /** Whether participants can join before the start, and leave again. */
  opt_in?: boolean
  user_opted_in?: boolean
  fulfilled?: number | boolean
  start_date?: string | null
  end_date?: string | null
  participants_in_challenge?: number
  participants_completed_challenge?: number
  /** The address of a picture or film, and the markup below it. */
  lightbox_image_url?: string | null
  lightbox_content?: string | null
}

export type ChallengeBadgeSet = {
  status?: string
  /** All challenges that the participant has joined, including the achieved ones. */
  data?: Challenge[]
  active?: Challenge[]
  available?: Challenge[]
  upcoming?: Challenge[]
}

export type ChallengeKind = 'active' | 'achieved' | 'available' | 'upcoming'

export const isAchieved = ({ fulfilled }: Challenge): boolean => Number(fulfilled) === 1

export const achievedChallenges = (): Challenge[] =>
  PL.motion_badges_response?.data?.filter(isAchieved) ?? []

/**
 * Finds a challenge in the list of its kind; `data` has the active and the achieved ones. Ids are compared as
 * text, since some come as numbers. If the platform lists a challenge twice, the last entry counts.
 */
export function challengeIn(kind: ChallengeKind, badge_id: number | string): Challenge | undefined {
  const list = kind === 'available' || kind === 'upcoming' ? kind : 'data'
  return PL.motion_badges_response?.[list]?.findLast(
    (challenge) => String(challenge.badge_id) === String(badge_id),
  )
}

/** The selector of the panels that show this challenge. */
export const panelOf = (badge_id: number | string): string =>
  `.challenge-details[data-challenge="${CSS.escape(String(badge_id))}"]`
