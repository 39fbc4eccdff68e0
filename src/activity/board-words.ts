import type { TextKey } from '../strings'
import type { Side } from './home-figures'

/** A place with leaderboards: the activity page, home's activity card, and a separate card in Kylmar's editions. */
export type Place = 'hub' | 'home' | 'kylmar'

type Part = 'rank' | 'outOf' | 'count' | 'rankHeading' | 'nameHeading' | 'totalHeading' | 'showAll'
type Words = Record<Part, TextKey>

const common = {
  outOf: 'mobile_get_active_my_activity_out_of',
  rankHeading: 'mobile_get_active_my_activity_rankings_rank_heading',
  totalHeading: 'mobile_get_active_my_activity_rankings_total_heading',
  showAll: 'mobile_get_active_my_activity_rankings_show_all_activity_rankings',
} as const

const words: Record<Side, Words> = {
  my: {
    ...common,
    rank: 'mobile_get_active_my_activity_my_current_ranking_level',
    count: 'mobile_get_active_my_activity_total_participants',
    nameHeading: 'mobile_get_active_my_activity_rankings_name_heading',
  },
  team: {
    ...common,
    rank: 'mobile_get_active_my_activity_team_current_ranking_lvl',
    count: 'mobile_get_active_my_activity_team_total_teams',
    nameHeading: 'mobile_get_active_my_activity_rankings_team_name_heading',
  },
  company: {
    ...common,
    rank: 'mobile_get_active_my_activity_company_current_rank_lvl',
    count: 'mobile_get_active_my_activity_company_total_companies',
    nameHeading: 'mobile_get_active_my_activity_rankings_company_name_heading',
  },
}

const commonOfKylmar = {
  outOf: 'home_kylmar_my_activity_out_of',
  rankHeading: 'home_kylmar_my_activity_rankings_rank_heading',
  totalHeading: 'home_kylmar_my_activity_rankings_total_heading',
} as const

/** Texts that differ by place, so that a charity can change them separately. */
const own: Partial<Record<Place, Partial<Record<Side, Partial<Words>>>>> = {
  home: { my: { showAll: 'mobile_home_my_activity_rankings_show_all_activity_rankings' } },
  kylmar: {
    my: {
      ...commonOfKylmar,
      rank: 'home_kylmar_my_activity_my_current_ranking_level',
      count: 'home_kylmar_my_activity_total_participants',
      nameHeading: 'home_kylmar_my_activity_rankings_name_heading',
      showAll: 'home_kylmar_my_activity_rankings_show_all_activity_rankings',
    },
    team: {
      ...commonOfKylmar,
      rank: 'home_kylmar_my_activity_team_current_ranking_lvl',
      count: 'home_kylmar_my_activity_team_total_teams',
      nameHeading: 'home_kylmar_my_activity_rankings_team_name_heading',
    },
  },
}

export const wordsOf = (whose: Side, place: Place): Words => ({
  ...words[whose],
  ...own[place]?.[whose],
})
