import { appCfg } from '../core/config'
import { leaveLatestDialog } from '../core/dialogs/dialog-box'
import { createOLMbox, displayMsg, keepFieldFree, noteWriting } from '../core/dialogs/dialogs'
import { all, find, isShown, showIf } from '../core/drawing'
import { acceptLinkCode } from '../core/links/link-attempt'
import { isFirstPage, leaveForm, leaveSite, runBackOfPage, turnBack } from '../core/pages'
import { PL } from '../core/pl'
import { keepOnEventDayOffline } from '../core/server/connection'
import { text } from '../core/texts/text'
import { readAccessibility, setTextZoom } from '../device/accessibility'
import { on } from '../device/events'
import { exitApp, minimizeApp } from '../device/lifecycle'
import { collapseMyEvents, placeBottomBar } from './bars'

export function listenToDeviceEvents(): void {
  on('resume', readAccessibility)
  on('back', handleBackButton)
  document.addEventListener('keydown', (event) => {
    // The browser itself would close the dialog that contains a notice, instead of the notice.
    if (event.key === 'Escape' && leaveTopmost()) event.preventDefault()
  })
  on('address', handleOpenURL)
  on('textZoom', getTextZoomCallback)
  on('screenReader', isScreenReaderRunningCallback)
  on('arMessage', (message) => PL.uMessageReceivedFromUnity(message))
  on('keyboard', makeRoomForKeyboard)
  // Opens later, over the dialog that tells that the step has failed.
  on('phoneNeeded', () => setTimeout(tellPhoneNeeded))
  // The keyboard event can come before or after the window has changed its height.
  window.addEventListener('resize', keepFieldInSight)
  window.addEventListener('scroll', noteScrolled)
}

/** Closes the topmost dialog, open challenge or list of events; returns whether there was one. */
function leaveTopmost(): boolean {
  // Without an event this notes that people have stopped typing, so the next dialog may take the focus.
  noteWriting()
  if (leaveLatestDialog()) return true
  // The details of a challenge replace the content of their page.
  const leaveChallenge = find('.page:not(.hidden) > .challenge-details:not(.hidden) > .back')
  if (leaveChallenge) leaveChallenge.click()
  else if (isShown('#eventList')) collapseMyEvents()
  else return false
  return true
}

function handleBackButton(): void {
  // Each of these returns whether it has answered the button. Offline, volunteers stay on the event-day pages.
  if (leaveTopmost() || runBackOfPage() || keepOnEventDayOffline()) return
  if (!isFirstPage()) return void leaveForm(turnBack)
  createOLMbox({
    title: text('confirm_text'),
    message: text('exit_confirm_text'),
    buttons: [{ text: text('continue_text'), onclick: leaveApp }, { text: text('cancel_text') }],
  })
}

function leaveApp(): void {
  // A recording would end with the app.
  if (PL.isRecording()) minimizeApp()
  else exitApp()
  // Browsers ignore the calls above, and go back to the site before this one. On phones there is none.
  leaveSite()
}

/**
 * Reads the code from the address by which a service returns: "tmhalden://tokenurl=?code=...&state=...", or from
 * Strava "tmhalden://localhost?code=...&state=...".
 */
function handleOpenURL(address: string): void {
  const [, query] = address.match(/^\w+:\/\/(?:tokenurl=|localhost)\/?\?([^#]*)/) ?? []
  if (!query) return
  const searchParams = new URLSearchParams(query)
  acceptLinkCode(searchParams.get('code'), searchParams.get('state'))
}

const tellPhoneNeeded = () => displayMsg(text('phone_needed'), text('notice'), text('ok_text'))

/**
 * Applies the device's text size. Odd, but kept: sizes above 125% become 125% on phones, and 150% on tablets.
 */
function getTextZoomCallback(percent: number): void {
  const largest = appCfg.app_mode === 'tablet' ? 150 : 125
  // With small text an iPhone would zoom in on focused fields.
  const least = appCfg.mobileOS === 'ios' ? 100 : 0
  setTextZoom(percent > 125 ? largest : Math.max(percent, least))
}

function isScreenReaderRunningCallback(isRunning: boolean): void {
  PL.screenReader = isRunning
  placeBottomBar()
  // The login page's card for trying out the AR camera.
  showIf(!isRunning && PL.showARMyMonsterDiv, '#unlockMyMonsterDiv')
  // The room with the games may not be loaded yet.
  PL.offerGames?.()
}

/** Hides the bars while the keyboard is open, and scrolls to the focused field. */
function makeRoomForKeyboard(isUp: boolean): void {
  for (const shell of all('.environment')) {
    // For screen readers the bars stay, because they are part of the reading order.
    shell.classList.toggle('typing', isUp && !PL.screenReader)
  }
  keepFieldInSight()
}

let viewHeight = innerHeight
/** The last scroll position. Near the end of a page the browser reduces it when the window gets higher. */
let scrolled = { y: 0, isEnd: false }

function noteScrolled(): void {
  const isEnd = scrollY + innerHeight >= document.documentElement.scrollHeight
  scrolled = { y: scrollY, isEnd }
}

function keepFieldInSight(): void {
  const field = document.activeElement
  const lostHeight = viewHeight - innerHeight
  viewHeight = innerHeight
  // The field for a reply is at the lower edge, so the page is scrolled until the messages above it are back in
  // place.
  if (field?.closest('.reply')) {
    if (scrolled.isEnd) scrollTo(0, document.body.scrollHeight)
    else if (lostHeight !== 0) scrollTo(0, scrolled.y + lostHeight)
  } else if (find('.typing')) field?.scrollIntoView({ block: 'center' })
  // Moves notices away from the field.
  keepFieldFree()
}
