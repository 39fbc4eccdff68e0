import { activityCategory } from '../core/analytics'
import { appCfg, platformUrl } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { whileOpen } from '../core/pages'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { loadQuietly } from '../core/server/load-record'
import { showLoaderUntil } from '../core/server/loader'
import { tellRefusal } from '../core/server/refusal'
import {
  address,
  ajaxRequest,
  fetchReply,
  isRefused,
  type ServerReply,
} from '../core/server/request'
import { text } from '../core/texts/text'
import { browsers } from '../device/browsers'
import { showLinked } from './display'

/** Opens the page on which the participant allows the link; the platform itself completes it. */
export async function loginGarminUser(): Promise<void> {
  const url = address('getGarminUrl', { user_esid: appCfg.user_esid })
  const { reply, outcome } = await showLoaderUntil(
    fetchReply<ServerReply & { url?: string }>(url, { error: () => failureBox() }),
  )
  if (reply?.success === true && reply.url) await watchLinking(reply.url)
  else if (outcome === 'success') tellRefusal(reply)
}

async function watchLinking(page: string): Promise<void> {
  const period = currentPeriod()
  const follow = async (loaded: string) => {
    const verifier = verifierIn(loaded)
    if (verifier === undefined) return
    const isLinked = verifier !== '' && verifier !== 'null' && !period.aborted
    if (isLinked) PL.motion_garmin_connected = true
    await browsers.close()
    if (isLinked) showLinked()
  }
  /** The platform may have led on from that page before it was seen. */
  const askAgain = async () => {
    if (PL.motion_garmin_connected || period.aborted) return
    PL.knownLinks = PL.knownLinks.filter((name) => name !== 'garmin')
    await loadGarminLink()
    if (PL.motion_garmin_connected) showLinked()
  }
  await browsers.watchInApp(page, follow, askAgain)
}

/** Garmin leads back to the platform's own page: only there it tells what the participant chose. */
function verifierIn(page: string): string | undefined {
  const { origin, searchParams } = new URL(page)
  if (origin !== new URL(platformUrl('')).origin) return undefined
  return searchParams.get('oauth_verifier') ?? undefined
}

export async function loadGarminLink(): Promise<void> {
  if (!PL.motion_garmin_enabled || PL.knownLinks.includes('garmin')) return
  await loadQuietly<ServerReply & { authenticated?: boolean }>('garminAuthenticated', (reply) => {
    if (isRefused(reply)) return
    PL.knownLinks.push('garmin')
    PL.motion_garmin_connected = reply.authenticated === true
  })
}

/** The link stands until the platform has ended it. */
export async function disconnectGarmin(): Promise<void> {
  const isOpen = whileOpen()
  const url = address('disconnectGarmin')
  const data = { user_esid: appCfg.user_esid }
  await showLoaderUntil(
    ajaxRequest<ServerReply | null>({
      url,
      type: 'POST',
      data,
      success(reply) {
        if (isRefused(reply)) return tellRefusal(reply)
        PL.motion_garmin_connected = false
        if (isOpen()) PL.changePage('#home')
      },
      error: () => failureBox(),
    }),
  )
}

/** Has the platform fetch again what the linked services hold. */
export async function motionResyncActivityData(): Promise<void> {
  const close = () => PL.gaTrackEvent(activityCategory, 'resync activity data', 'close')
  await ajaxRequest<ServerReply>({
    url: address('resetMotionLastSyncTime'),
    type: 'POST',
    dataType: 'json',
    success(reply) {
      if (isRefused(reply)) return tellRefusal(reply)
      PL.workoutsSavedUntil = undefined
      displayMsg(
        text('mobile_my_account_resync_activity_success'),
        text('mobile_my_account_resync_activity_title'),
        text('close_text'),
        close,
      )
    },
    error: () => failureBox(),
  })
}
