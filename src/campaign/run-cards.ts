import { draw } from '../core/drawing'
import { type Card, PL } from '../core/pl'
import { text } from '../core/texts/text'
import { type Control, invitation } from './invitation'

// The cards of the Kylmar editions, whose events are runs. Those of the walks are in `walk-cards.ts`.
// Odd, but kept: analytics only counts the buttons of the mosaic.

/** The action that asks for the camera and opens a scene of the AR engine. */
const openScene = (name: string): Control['action'] => ['arCameraPictureAuthorization', name]

export const virtualWorld: Card = {
  editions: ['kylop'],
  markup: invitation({
    picture: 'virtual_world_picture',
    heading: 'home_page_virtual_world_title',
    description: 'home_page_virtual_world_description',
    controls: [
      {
        label: 'home_page_ar_gallery',
        action: ['changePage', '#ar-kylop-gallery'],
      },
      {
        label: 'home_page_ar_coloring_pages',
        action: ['changePage', '#ar-kylop-coloring'],
      },
    ],
  }),
}

/** The card of the photo mosaic, with the texts for home or for the campaign edition ("card"). */
export const mosaicOf = (words: 'home' | 'card'): string =>
  invitation({
    picture: 'mosaic_picture',
    heading: `${words}_virtual_mosaic_heading`,
    description: `${words}_virtual_mosaic_description`,
    controls: [
      {
        label: `${words}_virtual_mosaic_add_photo_button_text`,
        report: ['home', 'Virtual mosaic', 'Add your photo to mosaic'],
        action: ['addPhotoToMosaic'],
      },
      {
        label: `${words}_view_virtual_mosaic_button_text`,
        report: ['home', 'Virtual mosaic', 'View the mosaic button'],
        link: 'view_mosaic',
      },
    ],
  })

export const mosaic: Card = {
  editions: ['kylop', 'kylbra'],
  markup: mosaicOf('home'),
}

export const personalGraphic: Card = {
  editions: ['kylop'],
  markup: invitation({
    picture: 'personal_graphic_picture',
    heading: 'home_personal_graphic_heading',
    description: 'home_personal_graphic_description',
    controls: [
      {
        label: 'home_create_personal_graphic_button_text',
        link: 'personal_graphic',
      },
    ],
  }),
}

export const startFinishLine: Card = {
  editions: ['kylbra'],
  needsParticipant: true,
  markup: invitation({
    picture: 'start_line_picture',
    heading: 'home_start_finish_line_heading',
    // The heading greets people by name, so `prepare` draws it.
    isPersonal: true,
    description: 'home_start_finish_line_description',
    controls: [
      {
        label: 'home_starting_line_button_text',
        action: openScene('Kylmar1'),
      },
      {
        label: 'home_finish_line_button_text',
        link: 'finish_line',
      },
    ],
  }),
  prepare() {
    const name = { '<firstName>': PL.getUserInfoFirstName }
    draw('#home_start_finish_line_heading', text('home_start_finish_line_heading', name))
  },
}

export const participantMap: Card = {
  editions: ['kylbra'],
  markup: invitation({
    picture: 'participant_map_picture',
    heading: 'home_participant_map_heading',
    description: 'home_participant_map_description',
    controls: [
      {
        label: 'home_view_participant_map_button',
        link: 'participant_map',
      },
    ],
  }),
}

const sponsors = (control: Pick<Control, 'action' | 'link'>): string =>
  invitation({
    picture: 'sponsor_picture',
    heading: 'home_page_sponsor_scan_title',
    description: 'home_page_sponsor_scan_subtitle',
    controls: [
      {
        label: 'home_page_sponsor_scan_button',
        ...control,
      },
    ],
  })

export const sponsorScan: Card = {
  editions: ['kylop', 'kylzo'],
  markup: sponsors({ action: openScene('VuforiaTargetScene') }),
}

export const sponsorPage: Card = {
  editions: ['kylbra'],
  markup: sponsors({ link: 'sponsor_url' }),
}
