import { find } from '../core/drawing'
import { awaitEdition, loadEdition } from '../core/edition/load'
import { pageLogo } from '../core/edition/logo'
import { namedLink } from '../core/links/links'
import type { Page } from '../core/pages'
import { playFilm } from '../core/parts/film'
import { isOnline } from '../core/server/connection'
import { on } from '../device/events'
import { invitation } from './invitation'
import { mosaicOf } from './run-cards'

const cards = [
  invitation({
    picture: 'auction_picture',
    heading: 'card_party_auction_heading',
    description: 'card_party_auction_description',
    controls: [
      {
        label: 'card_party_auction_info_button',
        report: ['home', 'auction tile', 'view info'],
        link: 'party_auction',
      },
    ],
  }),
  invitation({
    picture: 'coloring_picture',
    heading: 'card_ar_coloring_book_heading',
    description: 'card_ar_coloring_book_description',
    controls: [
      {
        label: 'card_ar_coloring_book_download_button',
        report: ['home', 'ar coloring tile', 'download pdf'],
        link: 'coloring_sheet',
      },
      {
        label: 'card_ar_coloring_book_camera_button',
        report: ['home', 'ar coloring tile', 'open camera'],
        action: ['scanColoringSheet'],
      },
    ],
  }),
  invitation({
    picture: 'art_show_picture',
    heading: 'card_virtual_art_show_heading',
    description: 'card_virtual_art_show_description',
    controls: [
      {
        label: 'card_view_virtual_art_show_button',
        report: ['home', 'patient art tile', 'view patient art show'],
        action: ['changePage', '#ar-kylop-gallery'],
      },
    ],
  }),
  // The card of the photo mosaic, with the texts whose keys begin with "card".
  mosaicOf('card'),
  invitation({
    picture: 'campus_picture',
    heading: 'card_tour_campus_heading',
    description: 'card_tour_campus_description',
    controls: [
      {
        label: 'card_start_campus_tour_button',
        report: ['home', 'tour tile', 'start tour'],
        action: ['startCampusTour'],
        // The film of the tour: without it the button is hidden.
        link: 'campus_tour',
      },
    ],
  }),
  invitation({
    picture: 'mission_videos_picture',
    heading: 'card_mission_videos_heading',
    description: 'card_mission_videos_description',
    controls: [
      {
        label: 'card_view_mission_videos_button',
        report: ['home', 'mission video tile', 'see all videos'],
        action: ['changePage', '#kylmar-mission-videos'],
      },
    ],
  }),
]

/**
 * The only start page of the campaign edition "kylmu", which has neither events nor accounts. Analytics counts
 * the page by its id, which has the code of another edition, "kylzo".
 */
export const standalone: Page = {
  id: 'standalone-kylzo',
  withoutBars: true,
  editions: ['kylmu'],
  isStart: true,
  isPublic: true,
  // A getter, because the logo is known only once the app has started.
  get markup() {
    return `
      <h1>${pageLogo()}</h1>
      <div class="columns">${cards.join('')}</div>`
  },
  beforeShow() {
    // By this class an app's own styles can put a picture behind all pages.
    find('.environment')?.classList.add('kylmar_standalone_background')
    loadEdition()
    // A listener that is added again at the next visit still counts once.
    on('resume', loadMissing)
    on('online', loadMissing)
  },
}

/** After a start without a network, `awaitEdition` loads the missing settings and texts. */
const loadMissing = () => isOnline() && awaitEdition()

export function startCampusTour(): void {
  playFilm(namedLink('campus_tour'))
}
