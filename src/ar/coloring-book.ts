import { type Content, drawEach, html } from '../core/drawing'
import { openLink } from '../core/links/links'
import { picture } from '../core/parts/picture'
import { PL } from '../core/pl'
import { unlessRunning } from '../core/server/one-step'
import { labelFor, plain, text } from '../core/texts/text'
import { openScene } from './engine'
import { sendSuccessfulScan } from './engine-messages'
import { loadList } from './load-list'

type Character = { name: string; image_url: string; pdf_url: string; scene_name: string }

/** Loads the characters: children colour a printed sheet, and the camera shows it as a moving scene. */
export function getColorTargets(): void {
  loadList<{ characters?: Character[] }>(
    'zevColoringBook',
    '#games_characters',
    ({ characters = [] }) => html`<ul class="entries">${drawEach(characters, drawCharacter)}</ul>`,
  )
}

function drawCharacter({ name, image_url, pdf_url, scene_name }: Character): Content {
  const report = (label: string) => PL.gaTrackEvent('mobile games', 'games', `${label} ${name}`)
  const openSheet = () => {
    report('color AR')
    openLink(pdf_url)
  }
  const scan = () => {
    report('scan Color AR')
    zevColoringBookScan(scene_name)
  }
  return html`<li>
    <button aria-label=${plain('coloring_book_of', { '<name>': name })} @click=${openSheet}>
      ${picture(image_url)}${name}
    </button>
    <button class="btn small ghost" aria-label=${labelFor(name, 'coloring_book_scan')} @click=${scan}>
      ${text('coloring_book_scan')}
    </button>
  </li>`
}

const zevColoringBookScan = (scene: string): Promise<void> =>
  unlessRunning('coloring scan', () => {
    // The platform counts each tap as a scan, whether or not the camera then recognises the sheet.
    sendSuccessfulScan({ scannedObject: scene, matchedFilename: scene, loggedIn: true })
    return openScene(scene)
  })
