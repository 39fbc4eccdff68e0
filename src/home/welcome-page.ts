import { appCfg } from '../core/config'
import { type Content, draw, find, hide, html, nothing } from '../core/drawing'
import { openUrl } from '../core/links/links'
import type { Destination } from '../core/page-names'
import { currentPage, type Page } from '../core/pages'
import { fixProtocol } from '../core/parts/picture'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { address, askAhead, fetchReply, type ServerReply } from '../core/server/request'
import { stored } from '../core/store'
import { text } from '../core/texts/text'
import { within } from '../core/time'
import './welcome-page.css'
import markup from './welcome-page.html?raw'

export type WelcomeScreen = {
  sort_order: number | string
  /** A picture, or a video when it ends in ".mp4". */
  image: string | null
  image_description: string
  header: string
  body: string
  /** No link is null, the text "null" or an empty text. */
  external_url: string | null
  button_text: string
}

export const welcomePage: Page = {
  id: 'welcome-page',
  withoutBars: true,
  markup,
  // The first request for the texts may have failed.
  beforeShow: () => void PL.getStrings(),
  // Behind the last screen nothing leads here again.
  mayOpen: () => find('.mobile_welcome_page_title') !== undefined,
  // Its video would play on.
  hide: () => draw('.welcome', []),
  back: () => position > 0 && turnTo(position - 1),
}

/** Whether the device has had the edition's first list. */
const isKnown = stored<1>('loggedIn', 'edition')

/** Opens the page of an event just activated, after the welcome screens if there are any to show. */
export async function openAfterWelcome(page: Destination): Promise<void> {
  PL.pageDataAfterWelcomeScreen = page
  if (PL.displayedWelcomeScreens) return openAwaitedPage()

  // The list is mostly empty: what home stands on comes beside it.
  askAhead(address('getUserInfo', { event_esid: appCfg.event_esid }))
  askAhead(address('myFundraising'))
  askAhead(address('myEventInfo'))
  await (isKnown.read() ? getWelcomeScreensNotInitial() : getWelcomeScreens())
}

/** The list for the first activation of an edition on this device. */
function getWelcomeScreens(): Promise<void> {
  return welcomeWith('getWelcomeScreens', getWelcomeScreensNotInitial)
}

/** The list for every later sign-in. */
function getWelcomeScreensNotInitial(): Promise<void> {
  return welcomeWith('getWelcomeScreensNotInitial', openAwaitedPage)
}

const patience = 4000

/** A list that fails or takes long keeps nobody off their page. */
async function welcomeWith(list: string, whenEmpty: () => void | Promise<void>): Promise<void> {
  const page = currentPage()
  const loading = fetchReply<ServerReply<WelcomeScreen[]>>(address(list))
  const { outcome, reply } = (await within(patience, loading)) ?? {}
  // Somebody who has gone on meanwhile stays there.
  if (outcome === 'dropped' || page !== currentPage()) return
  if (outcome === 'success') {
    isKnown.keep(1)
    PL.welcomeScreens = inOrder(Array.isArray(reply?.data) ? reply.data : [])
    return PL.welcomeScreens.length > 0 ? displayWelcomeScreens() : whenEmpty()
  }
  if (outcome) failureBox()
  openAwaitedPage()
}

/** The screens that follow one another from position 0; of several at one position the last counts. */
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
  // Loaded ahead, the pictures of later screens show at once.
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
  const hideStandIn = ({ target }: Event) => hide((target as Element).previousElementSibling)
  const giveWay = ({ target }: Event) => hide(target as Element)
  // At its very start a video shows nothing yet.
  return isVideo(address)
    ? html`<video
        src="${address}#t=0.001"
        aria-label=${image_description}
        preload="metadata"
        controls
        playsinline
        @loadedmetadata=${hideStandIn}
        @error=${giveWay}
      ></video>`
    : html`<img
        src=${address}
        alt=${image_description}
        @click=${openLink}
        @load=${hideStandIn}
        @error=${giveWay}
      />`
}
