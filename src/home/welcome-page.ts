import { appCfg } from '../core/config'
import { type Content, draw, find, hide, html, nothing } from '../core/drawing'
import { openUrl } from '../core/links/links'
import type { Destination } from '../core/page-names'
import { currentPage, type Page } from '../core/pages'
import { fixProtocol } from '../core/parts/picture'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { address, askAhead, fetchReply, type ServerReply } from '../core/server/request'
import { stored } from '../core/store'
import { text } from '../core/texts/text'
import { within } from '../core/time'
import './welcome-page.css'
import markup from './welcome-page.html?raw'

export type WelcomeScreen = {
  sort_order: number | string
  /** The address of a picture, or of a video if it ends in ".mp4". */
  image: string | null
  image_description: string
  header: string
  body: string
  /** Null, "null" or empty if there is no link. */
  external_url: string | null
  button_text: string
}

export const welcomePage: Page = {
  id: 'welcome-page',
  withoutBars: true,
  isDetour: true,
  markup,
  // Loads the texts if the request at the app's start has failed.
  beforeShow: () => void PL.getStrings(),
  // After the last screen the page is empty, and Back skips it.
  mayOpen: () => find('.mobile_welcome_page_title') !== undefined,
  // A video would go on playing on the hidden page.
  hide: () => draw('.welcome', []),
  // On the first screen this returns `false`, so the app goes back as usual.
  back: () => position > 0 && turnTo(position - 1),
}

/** Whether this device has already loaded screens of the edition. */
const isKnown = stored<1>('loggedIn', 'edition')

/** Opens a page after a sign-in or change of event, after the welcome screens if there are any. */
export async function openAfterWelcome(page: Destination): Promise<void> {
  PL.pageDataAfterWelcomeScreen = page
  if (PL.displayedWelcomeScreens) return openAwaitedPage()

  // Home's most important data are requested meanwhile, since the list of screens is usually empty.
  askAhead(address('getUserInfo', { event_esid: appCfg.event_esid }))
  askAhead(address('myFundraising'))
  askAhead(address('myEventInfo'))
  await (isKnown.read() ? getWelcomeScreensNotInitial() : getWelcomeScreens())
}

/** Loads the screens for the first sign-in to an edition on this device; without any, those for later ones. */
function getWelcomeScreens(): Promise<void> {
  return welcomeWith('getWelcomeScreens', getWelcomeScreensNotInitial)
}

/** Loads the screens for all later sign-ins. */
function getWelcomeScreensNotInitial(): Promise<void> {
  return welcomeWith('getWelcomeScreensNotInitial', openAwaitedPage)
}

/** How long people wait for a list of screens, in milliseconds. */
const patience = 4000

/** Shows the screens of a list; if it fails or takes more than four seconds, the awaited page opens. */
async function welcomeWith(list: string, whenEmpty: () => void | Promise<void>): Promise<void> {
  const page = currentPage()
  const loading = fetchReply<ServerReply<WelcomeScreen[]>>(address(list))
  const { outcome, reply } = (await within(patience, loading)) ?? {}
  if (outcome === 'dropped') return
  // People may have opened another page meanwhile.
  if (page !== currentPage()) return PL.fillBars()
  if (outcome === 'success') {
    isKnown.keep(1)
    PL.welcomeScreens = inOrder(Array.isArray(reply?.data) ? reply.data : [])
    return PL.welcomeScreens.length > 0 ? displayWelcomeScreens() : whenEmpty()
  }
  // A request that only takes too long has no outcome yet, and people aren't told.
  if (outcome) showFailure()
  openAwaitedPage()
}

/**
 * Sorts the screens by position. Odd, but kept: screens after a missing position don't show, and of several at one
 * position only the last does.
 */
function inOrder(screens: WelcomeScreen[]): WelcomeScreen[] {
  const at = (position: number) =>
    screens.findLast(({ sort_order }) => Number(sort_order) === position)
  const ordered: WelcomeScreen[] = []
  for (let next = at(0); next; next = at(ordered.length)) ordered.push(next)
  return ordered
}

const openAwaitedPage = () => PL.changePage(PL.pageDataAfterWelcomeScreen)

let position = 0

function displayWelcomeScreens(): void {
  // The pictures of all screens are loaded in advance.
  for (const { image } of PL.welcomeScreens) {
    if (image && !isVideo(image)) new Image().src = fixProtocol(image)
  }
  showScreen(0)
  PL.displayedWelcomeScreens = true
  PL.changePage('#welcome-page')
}

export function showNextWelcomeScreen(): void {
  PL.gaTrackEvent('mobile welcome', PL.welcomeScreens[position].header, 'next')
  if (position + 1 === PL.welcomeScreens.length) return openAwaitedPage()
  turnTo(position + 1)
}

function turnTo(screen: number): void {
  showScreen(screen)
  find('.mobile_welcome_page_title')?.focus({ preventScroll: true })
}

export function skipWelcomeScreens(): void {
  PL.gaTrackEvent('mobile welcome', `welcome ${position + 1}`, 'skip')
  openAwaitedPage()
}

function showScreen(at: number): void {
  position = at
  draw('.welcome', screenContent(PL.welcomeScreens[at]))
  draw('.mobile_welcome_page_tracker', PL.welcomeScreens.map(dot))
}

/** A dot for each screen. A charity's own styles can tell them apart by `id` and `data-sort-order`. */
function dot(_: WelcomeScreen, at: number): Content {
  const current = at === position ? 'mobile_welcome_page_tracker_icon_secondary' : ''
  return html`<i
    id="mobile_welcome_page_icon_${at}"
    class="mobile_welcome_page_tracker_icon ${current}"
    data-sort-order=${at}
  ></i>`
}

function screenContent(screen: WelcomeScreen): Content {
  const { external_url, header, body, button_text } = screen
  const link = external_url === 'null' ? '' : external_url
  const openLink = link ? () => openUrl(link) : undefined
  return html`<div>
    <h1 class="mobile_welcome_page_title" tabindex="-1">${header}</h1>
    <p class="mobile_welcome_page_subtitle sub">${body}</p>
    <div class="mobile_welcome_page_top">
      <span><i class="icon-heart-handshake"></i></span>
      ${picture(screen, openLink)}
    </div>
    ${
      openLink
        ? html`<button class="mobile_welcome_page_image_button btn small ghost" @click=${openLink}>
            ${button_text || text('mobile_home_learn_more')}
          </button>`
        : nothing
    }
  </div>`
}

const isVideo = (address: string) => address.endsWith('.mp4')

function picture({ image, image_description }: WelcomeScreen, openLink?: () => void): Content {
  if (!image) return nothing
  const address = fixProtocol(image)
  // An icon lies behind the picture until that has loaded, and stays if it can't be loaded.
  const hideIcon = ({ target }: Event) => hide((target as Element).previousElementSibling)
  const hidePicture = ({ target }: Event) => hide(target as Element)
  // `#t=0.001` makes phones show the first picture of the video before it plays.
  return isVideo(address)
    ? html`<video
        src="${address}#t=0.001"
        aria-label=${image_description}
        preload="metadata"
        controls
        playsinline
        @loadedmetadata=${hideIcon}
        @error=${hidePicture}
      ></video>`
    : html`<img
        src=${address}
        alt=${image_description}
        @click=${openLink}
        @load=${hideIcon}
      />`
}
