/*
 * Holds the markup of a page whose buttons name the two exported functions in `data-action`; each
 * function reports the tap to analytics before it opens the sheet or the scene.
 */
import { appCfg } from '../core/config'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { openARExperience } from './experiences'

/** A sheet to colour, and the camera that brings it to life. */
export const coloringPage: Page = {
  id: 'ar-kylop-coloring',
  markup: `
    <header class="page-header">
      <button class="back" data-action="turnBack" langLabel="ar_kylop_back"></button>
      <h1 langId="ar_kylop_coloring_header"></h1>
    </header>
    <section class="card">
      <img class="cover hidden" data-link="coloring_picture" alt="">
      <p langId="ar_kylop_coloring_subheading"></p>
      <button class="btn ghost hidden" data-link="coloring_sheet" data-action="downloadColoringSheet"
        langId="ar_kylop_coloring_download_button"></button>
      <button class="btn" data-action="scanColoringSheet" langId="ar_kylop_coloring_scan_button"></button>
    </section>`,
}

const report = (label: string) => PL.gaTrackEvent('home', 'ar coloring tile', label)

export function downloadColoringSheet(): void {
  report('download pdf')
  // A missing link is passed on as an empty text.
  PL.openColoringSheet(appCfg.urls.coloring_sheet ?? '')
}

export function scanColoringSheet(): Promise<void> {
  report('open camera')
  // Without a link to a recording the scene opens without a voice, and one that is already playing
  // isn't paused.
  return openARExperience('ColoringFixRocket', appCfg.urls.coloring_audio)
}
