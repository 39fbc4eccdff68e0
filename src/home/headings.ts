import { appCfg } from '../core/config'
import { draw, nothing } from '../core/drawing'
import type { Card } from '../core/pl'
import { text } from '../core/text'
import type { TextKey } from '../strings'

/** By the place of the card that follows. */
type Headings = Partial<Record<(typeof headed)[number], TextKey>>
const headed = ['progress', 'activity', 'achievements', 'checklist'] as const

/** Some families of editions head the parts of home, each in words of its own. */
const families: [RegExp, Headings][] = [
  [
    /^pavi(lu|nor)$/,
    {
      progress: 'home_pavin_fundraising_progress_bar_text',
      activity: 'home_pavin_step_tracking_bar_text',
      achievements: 'home_pavin_achievement_badges_bar_text',
    },
  ],
  [
    /^nuv(fr)?$/,
    {
      progress: 'home_nuv_fundraising_progress_bar_text',
      achievements: 'home_nuv_achievement_badges_bar_text',
    },
  ],
  [
    /gestal/,
    {
      progress: 'home_gestal_fundraising_progress_bar_text',
      achievements: 'home_gestal_achievement_badges_bar_text',
      checklist: 'home_gestal_checklist_bar_text',
    },
  ],
  [
    /marvok/,
    {
      progress: 'home_marvok_fundraising_progress_bar_text',
      achievements: 'home_marvok_achievement_badges_bar_text',
      checklist: 'home_marvok_checklist_bar_text',
    },
  ],
  [
    /dravel/,
    {
      progress: 'home_dravel_fundraising_progress_bar_text',
      achievements: 'home_dravel_achievement_badges_bar_text',
    },
  ],
  [
    /prynebi/,
    {
      progress: 'home_prynebi_fundraising_progress_bar_text',
      achievements: 'home_prynebi_achievement_badges_bar_text',
    },
  ],
  [
    /kyl(op|bra|zo)/,
    {
      progress: 'home_kylmar_fundraising_progress_bar_text',
      achievements: 'home_kylmar_achievement_badges_bar_text',
    },
  ],
]

export const headings: Card = {
  prepare() {
    const own = families.find(([codes]) => codes.test(appCfg.app_name))?.[1] ?? {}
    for (const place of headed) {
      const key = own[place]
      draw(`[data-card=${place}] > .heading`, key ? text(key) : nothing)
    }
  },
}
