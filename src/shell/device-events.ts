import { appCfg } from '../core/config'
import { leaveLatestBox } from '../core/dialogs/dialog-box'
import { createOLMbox, displayMsg, keepFieldFree, noteWriting } from '../core/dialogs/dialogs'
import { all, find, isShown, showIf } from '../core/drawing'
import { acceptLinkCode } from '../core/links/link-attempt'
import { hasGoneBack, isFirstPage, leaveForm, leaveSite, turnBack } from '../core/pages'
import { PL } from '../core/pl'
import { isConfinedToEventDay } from '../core/server/connection'
import { text } from '../core/texts/text'
import { readAccessibility, setTextZoom } from '../device/accessibility'
import { on } from '../device/events'
import { exitApp } from '../device/lifecycle'
import { collapseMyEvents, placeBottomBar } from './bars'
import { receivePush } from './push'

export function listenToDeviceEvents(): void {
  on('resume', readAccessibility)
  on('back', handleBackButton)
  document.addEventListener('keydown', (event) => {
    // The browser itself would leave the box around a notice.
    if (event.key === 'Escape' && leaveTopmost()) event.preventDefault()
  })
  on('address', handleOpenURL)
  on('push', receivePush)
  on('textZoom', getTextZoomCallback)
  on('screenReader', isScreenReaderRunningCallback)
  on('arMessage', (message) => PL.uMessageReceivedFromUnity(message))
  on('keyboard', makeRoomForKeyboard)
  // A moment later, so that it lies over the box that says that the step didn't work.
  on('phoneNeeded', () => setTimeout(tellPhoneNeeded))
  // A phone tells of its keyboard before or after the view has shrunk.
  window.addEventListener('resize', keepFieldInSight)
  window.addEventListener('scroll', noteScrolled)
}

/** Closes what lies over the page, if anything does. */
function leaveTopmost(): boolean {
  // What it opens is no notice that comes by itself.
  noteWriting()
  // A challenge stands in place of what its page shows else.
  const leaveChallenge = find('.page:not(.hidden) > .challenge-details:not(.hidden) > .back')
  if (leaveLatestBox()) return true
  if (leaveChallenge) leaveChallenge.click()
  else if (isShown('#eventList')) collapseMyEvents()
  else return false
  return true
}

function handleBackButton(): void {
  if (leaveTopmost() || hasGoneBack() || isConfinedToEventDay()) return
  if (!isFirstPage()) return void leaveForm(turnBack)
  createOLMbox({
    title: text('confirm_text'),
    message: text('exit_confirm_text'),
    buttons: [{ text: text('continue_text'), onclick: leaveApp }, { text: text('cancel_text') }],
  })
}

function leaveApp(): void {
  exitApp()
  leaveSite()
}

/** Other services return by addresses such as "tmhalden://tokenurl=?code=...&state=...". */
function handleOpenURL(address: string): void {
  const [, query] = address.match(/^\w+:\/\/(?:tokenurl=|localhost)\/?\?([^#]*)/) ?? []
  if (!query) return
  const searchParams = new URLSearchParams(query)
  acceptLinkCode(searchParams.get('code'), searchParams.get('state'))
}

const tellPhoneNeeded = () => displayMsg(text('phone_needed'), text('notice'), text('ok_text'))

/** Very large text is capped. At small text an iPhone zooms in on each field, and never back. */
function getTextZoomCallback(percent: number): void {
  const cap = appCfg.app_mode === 'tablet' ? 150 : 125
  const least = appCfg.mobileOS === 'ios' ? 100 : 0
  setTextZoom(percent > 125 ? cap : Math.max(percent, least))
}

function isScreenReaderRunningCallback(isRunning: boolean): void {
  PL.screenReader = isRunning
  placeBottomBar()
  showIf(!isRunning && PL.showARMyMonsterDiv, '#unlockMyMonsterDiv')
  // The games may still be on their way.
  PL.offerGames?.()
}

/** The bars make way while somebody types, and the field stays in sight. */
function makeRoomForKeyboard(isUp: boolean): void {
  for (const shell of all('.environment')) {
    // The order in which a screen reader walks the page stays.
    shell.classList.toggle('typing', isUp && !PL.screenReader)
  }
  keepFieldInSight()
}

let viewHeight = innerHeight
/** How far down one was: near the end of a page a higher view has cut that by now. */
let scrolled = { y: 0, isEnd: false }

function noteScrolled(): void {
  const isEnd = scrollY + innerHeight >= document.documentElement.scrollHeight
  scrolled = { y: scrollY, isEnd }
}

function keepFieldInSight(): void {
  const field = document.activeElement
  const lost = viewHeight - innerHeight
  viewHeight = innerHeight
  // Where one answers stands at the end of the view, and what it answers stays right above.
  if (field?.closest('.reply')) {
    if (scrolled.isEnd) scrollTo(0, document.body.scrollHeight)
    else if (lost !== 0) scrollTo(0, scrolled.y + lost)
  } else if (find('.typing')) field?.scrollIntoView({ block: 'center' })
  keepFieldFree()
}
