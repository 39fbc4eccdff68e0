import type { Page } from '../core/pages'
import { invitation } from './invitation'

/** The page with a sheet to print and colour, and with the AR camera that animates it. */
export const coloringPage: Page = {
  id: 'ar-kylop-coloring',
  editions: ['kylop'],
  markup: `
    <header class="page-header">
      <button class="back" data-action="turnBack" langLabel="ar_kylop_back"></button>
      <h1 class="visually-hidden" langId="home_page_ar_coloring_pages"></h1>
    </header>
    ${invitation({
      picture: 'coloring_picture',
      heading: 'ar_kylop_coloring_header',
      description: 'ar_kylop_coloring_subheading',
      controls: [
        {
          label: 'ar_kylop_coloring_scan_button',
          action: ['scanColoringSheet'],
        },
        {
          label: 'ar_kylop_coloring_download_button',
          link: 'coloring_sheet',
        },
      ],
    })}`,
}
