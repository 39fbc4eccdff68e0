import { type Content, drawEach, html, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { pageLogo } from '../core/edition/logo'
import { type Page, turnBack } from '../core/pages'
import { PL } from '../core/pl'
import { openARExperience } from './experiences'
import markup from './gallery.html?raw'
import { loadList } from './load-list'

type ArExperience = {
  header: string
  message: string
  scene_name: string
  audio_filename?: string | null
}

const report = (label: string) => PL.gaTrackEvent('ar content', 'patient art screen', label)

/** The page with patients' pictures, each with a scene in augmented reality. */
export const gallery: Page = {
  id: 'ar-kylop-gallery',
  editions: ['kylop', 'kylmu'],
  /** The campaign edition "kylmu" has no accounts, so the page opens there without a sign-in. */
  get isPublic() {
    return isEdition('kylmu')
  },
  /** Read again at each reset of the pages, because the logo depends on the edition. */
  get markup() {
    return markup.replace('{logo}', pageLogo())
  },
  beforeShow() {
    // "kylmu" has no top bar with the logo.
    showIf(isEdition('kylmu'), '#ar-kylop-gallery .standalone_logo')
    loadList<{ data?: ArExperience[] }>(
      'getAr',
      '#ar_kylop_gallery_list',
      ({ data = [] }) => html`<div class="rows">${drawEach(data, drawExperience)}</div>`,
    )
  },
}

function drawExperience({ header, message, scene_name, audio_filename }: ArExperience): Content {
  const play = () => {
    report(message)
    openARExperience(scene_name, audio_filename)
  }
  return html`<button @click=${play}>
    <b class="tile"><i class="icon-play"></i></b>
    <span><small>${header}</small>${message}</span>
  </button>`
}

export function leaveGallery(): void {
  report('back')
  turnBack()
}
