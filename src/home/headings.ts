import { draw, nothing } from '../core/drawing'
import { type EditionCode, isOffered, ofEdition } from '../core/edition/editions'
import { type HomeStep, PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'

/** The cards that can have a heading. */
const headed = ['progress', 'activity', 'achievements', 'checklist'] as const
/** The headings, by the card that follows them. */
type Headings = Partial<Record<(typeof headed)[number], TextKey>>

type Wording = 'pavin' | 'nuv' | 'gestal' | 'marvok' | 'dravel' | 'prynebi' | 'kylmar'

/** The editions with headings above the cards of home, and the words that they use. */
const wordings: Partial<Record<EditionCode, Wording>> = {
  pavilu: 'pavin',
  pavinor: 'pavin',
  nuv: 'nuv',
  gestal: 'gestal',
  marvok: 'marvok',
  dravel: 'dravel',
  prynebi: 'prynebi',
  kylop: 'kylmar',
  kylbra: 'kylmar',
  kylzo: 'kylmar',
}

/** The headings that only some wordings have; all have those of the progress and the achievements. */
const furtherHeadings: Partial<Record<Wording, Headings>> = {
  pavin: { activity: 'home_pavin_step_tracking_bar_text' },
  gestal: { checklist: 'home_gestal_checklist_bar_text' },
  marvok: { checklist: 'home_marvok_checklist_bar_text' },
}

function ownHeadings(): Headings {
  const wording = ofEdition(wordings)
  if (!wording) return {}
  return {
    progress: `home_${wording}_fundraising_progress_bar_text`,
    achievements: `home_${wording}_achievement_badges_bar_text`,
    ...furtherHeadings[wording],
  }
}

export const headings: HomeStep = {
  prepare() {
    const own = ownHeadings()
    for (const place of headed) {
      const key = own[place]
      draw(`[data-card=${place}] > .heading`, key ? text(key) : nothing)
    }
    // The name may be known from an earlier visit; `ownersHeading` draws it again once it has loaded.
    if (isOffered(ownersHeading)) nameOwner()
  },
}

/** In the edition "vog" the heading of the badges has the participant's name, once that is loaded. */
export const ownersHeading: HomeStep = {
  editions: ['vog'],
  needsParticipant: true,
  prepare: nameOwner,
}

function nameOwner(): void {
  const firstName = PL.getUserInfoFirstName
  // A blank reserves the line until the name has loaded.
  const heading = firstName ? text('home_page_badges_vog', { '<name>': firstName }) : '\u00a0'
  draw('[data-card=achievements] > .heading', heading)
}
