import { find, showIf } from '../core/drawing'
import { type Card, PL } from '../core/pl'
import './personal-page.css'
import markup from './personal-page.html?raw'

export const personalPage: Card = { markup, prepare: loadPersonalPage }

/** The card keeps its place until it is known that there is neither a picture nor a link. */
async function loadPersonalPage(): Promise<void> {
  // Found before the replies: after a change of event another card stands in its place.
  const card = find('#home_personal_page')
  await Promise.all([PL.loadPersonalPagePhoto(), PL.loadPersonalPageUrl()])
  showIf(Boolean(PL.personalPagePhoto || PL.personalPageLink), card)
}
