import { appCfg } from '../core/config'
import { find, showIf } from '../core/drawing'
import { backEnd } from '../core/edition/back-end'
import { type Card, PL } from '../core/pl'
import { langCfg } from '../strings'
import './personal-page.css'
import markup from './personal-page.html?raw'

export const personalPage: Card = { markup, prepare: loadPersonalPage }

/** Loads photo and link of the personal page; the card is hidden if it has neither, and can't take a photo. */
async function loadPersonalPage(): Promise<void> {
  // The card is looked up before the requests: after a change of event, home has another one.
  const card = find('#home_personal_page')
  const takesPhotos = backEnd() !== 'ArtezClass'
  showIf(takesPhotos, '.fundraising_header_photo_icon')
  await Promise.all([PL.loadPersonalPagePhoto(), PL.loadPersonalPageUrl()])
  // The platform can send a text that shows instead of photo and link.
  const words = langCfg[appCfg.language].index_personal_page_content
  showIf(takesPhotos || Boolean(words || PL.personalPagePhoto || PL.personalPageLink), card)
}

/** Opens the choice of a photo for the personal page. */
export function addMyPhoto(): void {
  PL.gaTrackEvent('home', 'my progress', 'add photo')
  PL.uploadPhotoPage = 'personalPhotoProgress'
  PL.filtersFunctionality()
}
