import { PL } from '../core/pl'

/** A badge for fundraising. */
export type FundraisingBadge = {
  title?: string | null
  badge_image_url: string
  image_alt_text?: string | null
  earned?: number | string | null
  /** The texts of the badge's dialog, in markup: first for an earned badge, then for one still to earn. */
  lightbox_earned_header?: string | null
  lightbox_content?: string | null
  lightbox_button_name?: string | null
  lightbox_unearned_header?: string | null
  lightbox_unearned_content?: string | null
  lightbox_unearned_button_name?: string | null
  /** A code of `badge-actions.ts`, or a link. */
  lightbox_button_url?: string | null
  /** The group that participants join when they tap the link. */
  group_id?: number | null
}

export const isEarned = ({ earned }: FundraisingBadge): boolean => Number(earned) === 1

/** The tile at the top of home: the badge earned last, and what to do next. */
export type LastEarned = {
  /** The participant has closed the tile for good. */
  badges_closed?: boolean
  last_earned_enabled?: boolean
  /** Today is the event: in "nuvfr" the tile then shows even without `last_earned_enabled`. */
  last_earned_event_day?: boolean
  last_earned_header?: string
  last_earned_title?: string
  last_earned_message?: string
  last_earned_image_url?: string
  last_earned_image_alt_text?: string
  last_earned_url?: string
  last_earned_url_name?: string
  last_earned_url_group_id?: number | null
  /** The badge's number in the reports to analytics. */
  last_earned_sort_order?: number
  last_earned_video_url?: string
  last_earned_close_button?: boolean
  /** Gives this tile a close button as well, and not the sponsor's card. */
  featured_sponsor_close_button?: boolean
  whats_next_title?: string
  whats_next_unearned_image_url?: string
  /** The virtual tour of a hospital, for participants who have raised enough. */
  show_kylmar_video?: boolean
  /** The address of the picture beside the tour. */
  kylmar_video_badge?: string
  kylmar_video_url?: string
}

export type FeaturedSponsor = {
  sponsor_displayed?: boolean
  sponsor_name?: string
  sponsor_message?: string
  sponsor_logo_url?: string
  sponsor_logo_alt_text?: string
  sponsor_image_url?: string
  sponsor_image_alt_text?: string
  sponsor_button_text?: string
  /** "SPONSORBOOTH" opens the booth, anything else is a link. */
  sponsor_button_action?: string
  sponsor_booth_html?: string
}

/** A mission of the school programme, which the platform calls a prize. */
export type Prize = {
  id: number
  /** 1 once the mission is done; "Get moving" also has 2, for families who only plan to. */
  status: number
  label: string
  earned_check_image_url: string
  locked_image_url: string
}

export type BadgeSummary = {
  success?: boolean
  is_coordinator?: boolean
  event_type?: string
  /** The missions of a school edition. */
  oot_response?: { prizes?: Prize[]; current_mission_completed_count?: number }
  data?: LastEarned &
    FeaturedSponsor & {
      /** All badges of the event, in their order. */
      available?: FundraisingBadge[]
      acquired?: FundraisingBadge[]
      /** The share of the badges that the participant has earned. */
      percent_complete?: number
      /** Whether students get gifts at school, and which set of them. */
      instant?: boolean
      instant_type?: number
    }
}

/** The latest summary that the platform has sent. */
export const badgeSummary = () => PL.responses.getBadges as BadgeSummary | undefined
