import { type Content, draw, html, nothing } from '../core/drawing'
import { openLink } from '../core/links/links'
import type { Page } from '../core/pages'
import { picture, pictureAddress } from '../core/parts/picture'
import { foldTile, unfoldTile } from '../core/parts/tile-folding'
import { type Card, PL } from '../core/pl'
import { cleaned } from '../core/texts/outside-markup'
import { plain } from '../core/texts/text'
import { within } from '../core/time'
import type { FeaturedSponsor } from './badge-summary'
import markup from './featured-sponsor.html?raw'

/**
 * The card at the top of home with a message from a sponsor of the event. Odd, but kept: analytics counts each
 * visit of home as a tap on "expand".
 */
export const featuredSponsor: Card = { markup, begin: expandFeaturedSponsor }

const tile = {
  id: 'mobile_home_featured_sponsor',
  menu: '.featured_sponsor_top_menu',
  body: '.featured_sponsor_section_wrapper',
  report: { tile: 'takeover tile', open: 'expand', fold: 'close' },
}

export function expandFeaturedSponsor(): void {
  unfoldTile(tile)
}

export function collapseFeaturedSponsor(): void {
  foldTile(tile)
}

const section = '.featured_sponsor_section'

export function drawFeaturedSponsor(sponsor: FeaturedSponsor): void {
  PL.show_featured_sponsor = sponsor.sponsor_displayed === true
  if (!PL.show_featured_sponsor) return
  const { sponsor_logo_url, sponsor_logo_alt_text } = sponsor
  const logo = sponsor_logo_url ? picture(sponsor_logo_url, sponsor_logo_alt_text) : nothing
  draw(`${section}_logo`, logo)
  draw(`${section}_img`, pictureOrFilm(sponsor))
  draw(`${section}_description`, cleaned(sponsor.sponsor_message))
  draw(`${section}_button`, drawButton(sponsor))
}

/** Waits up to three seconds for a picture, which would push the buttons of the open card down. */
export async function sponsorPicture({ sponsor_image_url }: FeaturedSponsor = {}): Promise<void> {
  if (isFilm(sponsor_image_url)) return
  const loading = new Image()
  loading.src = pictureAddress(sponsor_image_url) ?? ''
  await within(
    3000,
    loading.decode().catch(() => {}),
  )
}

const isFilm = (url?: string | null) => url?.endsWith('.mp4')

function pictureOrFilm({
  sponsor_image_url: url,
  sponsor_image_alt_text,
}: FeaturedSponsor): Content {
  if (!url) return nothing
  if (!isFilm(url)) return picture(url, sponsor_image_alt_text)
  // `#t=0.001` makes phones show the first picture of the film before it plays.
  return html`<video
    id="featured_sponsor_video"
    src="${url}#t=0.001"
    controls
    playsinline
    preload="metadata"
  ></video>`
}

function drawButton(sponsor: FeaturedSponsor) {
  const { sponsor_button_text: name = '', sponsor_button_action: action } = sponsor
  const visit = () => {
    // Analytics knows the buttons by their names without apostrophes.
    PL.gaTrackEvent('mobile home', 'featured sponsor tile', name.replaceAll("'", ''))
    if (action !== 'SPONSORBOOTH') openLink(action)
    else openSponsorBooth(sponsor.sponsor_name ?? '', sponsor.sponsor_booth_html ?? '')
  }
  return name ? html`<button class="btn small ghost" @click=${visit}>${name}</button>` : nothing
}

/** Closes the card; the next one that is due takes its place at the top of home. */
export function featuredSponsorClose(): void {
  PL.show_featured_sponsor = false
  PL.determineHomePageTopCard()
}

/** The page of a sponsor, with the markup that the sponsor provides. */
export const sponsorBooth: Page = {
  id: 'sponsor-booth',
  markup: `
    <header class="page-header">
      <button id="mobile_sponsor_booth_back_btn" class="back" langLabel="sponsor_page_back"
        data-action="leaveSponsorBooth"></button>
      <h1 id="mobile_sponsor_booth_title"></h1>
    </header>
    <div id="mobile_sponsor_booth_content" class="card prose"></div>`,
}

export function openSponsorBooth(name: string, booth: string): void {
  PL.sponsorAtBooth = name
  draw('#mobile_sponsor_booth_title', plain('sponsor_page_title', { '<sponsor_name>': name }))
  draw('#mobile_sponsor_booth_content', cleaned(booth))
  PL.changePage('#sponsor-booth')
}

export function leaveSponsorBooth(): void {
  PL.gaTrackEvent('sponsor booth', PL.sponsorAtBooth, 'back link')
  PL.changePage('#home')
}
