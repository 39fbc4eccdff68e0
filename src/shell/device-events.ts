import { appCfg } from '../core/config'
import { closeModal, createOLMbox } from '../core/dialogs/dialogs'
import { all, find, isShown, showIf } from '../core/drawing'
import { acceptLinkCode } from '../core/links/link-attempt'
import { isFirstPage, ownWayBack } from '../core/pages'
import { operation, PL } from '../core/pl'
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
  document.addEventListener('keydown', ({ key }) => key === 'Escape' && leaveTopmost())
  on('address', handleOpenURL)
  on('push', receivePush)
  on('textZoom', getTextZoomCallback)
  on('screenReader', isScreenReaderRunningCallback)
  on('arMessage', (message) => PL.uMessageReceivedFromUnity(message))
  on('keyboard', makeRoomForKeyboard)
}

/** Closes what lies over the page, if anything does. */
function leaveTopmost(): boolean {
  const besideBox = all('.modal__overlay').at(-1)
  // A challenge stands in place of what its page shows else.
  const leaveChallenge = find('.page:not(.hidden) > .challenge-details:not(.hidden) > .back')
  if (besideBox) besideBox.click()
  else if (leaveChallenge) leaveChallenge.click()
  else if (isShown('#eventList')) collapseMyEvents()
  else return false
  return true
}

function handleBackButton(): void {
  if (leaveTopmost()) return
  const goBack = ownWayBack()
  if (goBack) return goBack()
  if (isConfinedToEventDay()) return
  if (!isFirstPage()) return history.back()
  createOLMbox({
    title: text('confirm_text'),
    message: text('exit_confirm_text'),
    buttons: [
      { text: text('continue_text'), onclick: exitApp },
      { text: text('cancel_text'), onclick: closeModal },
    ],
  })
}

/** Other services return by addresses such as "tmhalden://tokenurl=?code=...&state=...". */
function handleOpenURL(address: string): void {
  if (!URL.canParse(address)) return
  const { protocol, host, searchParams } = new URL(address)
  if (protocol !== `${appCfg.scheme_prefix}${appCfg.app_name}:`) return
  if (!['tokenurl=', 'localhost'].includes(host)) return
  acceptLinkCode(searchParams.get('code'), searchParams.get('state'))
}

/** Very large text is capped; the screens still see the size that was asked for. */
function getTextZoomCallback(percent: number): void {
  PL.zoomVariable = percent
  const cap = appCfg.app_mode === 'tablet' ? 150 : 125
  setTextZoom(percent > 125 ? cap : percent)
}

function isScreenReaderRunningCallback(isRunning: boolean): void {
  PL.screenReader = isRunning
  placeBottomBar()
  showIf(!isRunning && PL.showARMyMonsterDiv, '#unlockMyMonsterDiv')
  operation('offerGames')?.()
}

/** The bars make way while somebody types, and the field stays in sight. */
function makeRoomForKeyboard(keyboardHeight: number): void {
  // The order in which a screen reader walks the page stays.
  const height = PL.screenReader ? 0 : keyboardHeight
  for (const shell of all('.environment')) {
    shell.classList.toggle('typing', height > 0)
    shell.style.setProperty('--keyboard', `${height}px`)
  }
  if (height > 0) document.activeElement?.scrollIntoView({ block: 'center' })
}
