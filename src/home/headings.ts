import { appCfg, isOffered } from '../core/config'
import { draw, nothing } from '../core/drawing'
import { type Card, PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'

const headed = ['progress', 'activity', 'achievements', 'checklist'] as const
/** By the place of the card that follows. */
type Headings = Partial<Record<(typeof headed)[number], TextKey>>

/** Some families of editions head the parts of home, each in words of its own. */
const families = {
  pavin: /^pavi(lu|nor)$/,
  nuv: /^nuv(fr)?$/,
  gestal: /gestal/,
  marvok: /marvok/,
  dravel: /dravel/,
  prynebi: /prynebi/,
  kylmar: /kyl(op|bra|zo)/,
}
type Family = keyof typeof families

const further: Partial<Record<Family, Headings>> = {
  pavin: { activity: 'home_pavin_step_tracking_bar_text' },
  gestal: { checklist: 'home_gestal_checklist_bar_text' },
  marvok: { checklist: 'home_marvok_checklist_bar_text' },
}

function ownHeadings(): Headings {
  const family = (Object.keys(families) as Family[]).find((name) =>
    families[name].test(appCfg.app_name),
  )
  if (!family) return {}
  return {
    progress: `home_${family}_fundraising_progress_bar_text`,
    achievements: `home_${family}_achievement_badges_bar_text`,
    ...further[family],
  }
}

export const headings: Card = {
  prepare() {
    const own = ownHeadings()
    for (const place of headed) {
      const key = own[place]
      draw(`[data-card=${place}] > .heading`, key ? text(key) : nothing)
    }
    if (isOffered(ownersHeading)) nameOwner()
  },
}

/** Two editions name whose badges these are, once it is known. */
export const ownersHeading: Card = {
  editions: ['vog', 'vogfr'],
  needsParticipant: true,
  prepare: nameOwner,
}

function nameOwner(): void {
  const name = PL.getUserInfoFirstName
  // Until then a blank keeps its line.
  const heading = name ? text('home_page_badges_vog', { '<name>': name }) : '\u00a0'
  draw('[data-card=achievements] > .heading', heading)
}
