import { draw, find, showIf } from '../core/drawing'
import { namedLink } from '../core/links/links'
import type { Page } from '../core/pages'
import { type Card, PL } from '../core/pl'
import { escaped, plain, text } from '../core/texts/text'
import './gallery.css'
import galleryBar from './gallery-bar.html?raw'

/** The page with social posts about the event, which an outside service collects. */
export const viewGallery: Page = {
  id: 'view-gallery',
  markup: `
    <header class="page-header">
      <button class="back" data-action="changePage" data-args='["#home"]'
        langLabel="mobile_recent_activity_back"></button>
      <h1 id="mobile_view_gallery_title"></h1>
    </header>
    <p id="mobile_view_gallery_sub_title" class="sub"></p>
    <section id="mobile_view_gallery_main_section"></section>`,
  beforeShow: loadViewGalleryPageData,
}

/** The last card of home, with two buttons that open the gallery. */
export const socialGallery: Card = {
  markup: galleryBar,
  prepare: offerGallery,
  needsParticipant: true,
}

const hashtag = () => ({ '<clienthashtag>': PL.socialGalleryHashtag })

function offerGallery(): void {
  showIf(PL.socialGalleryEnabled, '#social_sharing_bar')
  draw(
    '#home_page_view_social_gallery_button',
    text('home_page_view_social_gallery_button', hashtag()),
  )
}

/** Opens the gallery from the button beside the card's heading; analytics tells the two buttons apart. */
export function visitSocialSharing(): void {
  PL.gaTrackEvent('mobile home', 'click', 'social media gallery')
  PL.changePage('#view-gallery')
}

/** Opens the gallery from the button below the card's text. */
export function viewSocialGallery(): void {
  PL.gaTrackEvent('home', 'social', 'button')
  PL.changePage('#view-gallery')
}

export function loadViewGalleryPageData(): void {
  draw('#mobile_view_gallery_title', text('mobile_view_gallery_title', hashtag()))
  draw('#mobile_view_gallery_sub_title', text('mobile_view_gallery_sub_title', hashtag()))
  const wall = walls[PL.socialGalleryType ?? '']
  find('#mobile_view_gallery_main_section')?.replaceChildren(...(wall ? [frame(wall())] : []))
}

/** Shows the wall in a sandboxed frame, so that the service's script can't reach the app or its session. */
function frame(wall: string): HTMLIFrameElement {
  const frame = document.createElement('iframe')
  frame.sandbox.add('allow-scripts', 'allow-popups')
  frame.referrerPolicy = 'no-referrer'
  frame.title = plain('mobile_view_gallery_title')
  frame.srcdoc = `<!doctype html><meta name="viewport" content="width=device-width">
    <base target="_blank">
    <style>body { margin: 0 } body > p { margin: 24px; font: 16px/1.5 sans-serif }</style>
    <p hidden>${escaped(plain('time_out'))}</p>
    ${wall}`
  return frame
}

const address = (name: string) => escaped(namedLink(name))
/** Loads the service's script; if that fails, the frame shows its error message. */
const script = (name: string) =>
  `<script src="${address(name)}" async onerror="document.querySelector('p').hidden = false"></script>`
const wallId = () => escaped(PL.socialGalleryDataId ?? '')
const settingsId = () => escaped(PL.socialGalleryPersonalizationId ?? '')

/** The markup into which each service's script puts its wall. */
const walls: Record<string, (() => string) | undefined> = {
  juicer: () => `
    <link rel="stylesheet" href="${address('juicer_style')}">
    <div id="block-juicerembedfeed1" class="juicer-section-block"
      data-block-plugin-id="juicerio:juicerio_1">
      <ul class="juicer-feed" data-feed-id="${wallId()}" data-gutter="5" data-columns="5"></ul>
    </div>
    ${script('juicer_script')}`,
  tintup: () => `
    ${script('tintup_script')}
    <div class="tintup" data-id="${wallId()}" data-columns="" data-touchscreen="true"
      data-expand="true" data-infinitescroll="true" data-personalization-id="${settingsId()}"
      style="height: 100vh; width: 100%"></div>`,
  taggbox: () => `
    <div class="taggbox-container" style="width: 100%; height: 100%; overflow: auto">
      <div class="taggbox-socialwall" data-wall-id="${wallId()}"
        view-url="${address('taggbox_view')}${settingsId()}"
        style="height: 100vh; width: 100%"></div>
      ${script('taggbox_script')}
    </div>`,
}
