import { appCfg, platformUrl } from '../core/config'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { fetchOrTell } from '../core/server/fetch-or-tell'
import { unlessRunning } from '../core/server/one-step'
import {
  address,
  dropOlderAnswers,
  fetchReply,
  isRefused,
  type ServerReply,
} from '../core/server/request'
import { save, tellAbout, toPlatform } from '../core/server/save'
import { text } from '../core/texts/text'
import { browsers } from '../device/browsers'
import { showLinked } from './display'
import { askForLink, linkEntry, sendThenCheck, serviceName, tellUnanswered } from './sources'

/** Opens the page on which the participant allows the link; the platform itself completes it. */
export async function loginGarminUser(): Promise<void> {
  const url = address('getGarminUrl', { user_esid: appCfg.user_esid })
  const reply = await fetchOrTell<ServerReply & { url?: string }>(url)
  if (reply?.url) await watchLinking(reply.url)
}

/** Opens Garmin's page, and looks for the link once people have chosen there or closed the page. */
async function watchLinking(page: string): Promise<void> {
  const period = currentPeriod()
  let isAllowed = false
  /** Asks the platform whether the account is linked now, and tells people. */
  const learn = () =>
    unlessRunning('garmin link', async () => {
      if (PL.motion_garmin_connected || period.aborted) return
      const isLinkedNow = await isLinked()
      if (period.aborted) return
      if (isLinkedNow) showLinked()
      else if (isAllowed && isLinkedNow === undefined) tellUnanswered('garmin')
      else if (isAllowed) tellAbout(serviceName('garmin'), text('not_taken'))
      // The browser calls `learn` again when it has closed: then people have already been told.
      isAllowed = false
    })
  const follow = async (loaded: string) => {
    const choice = choiceIn(loaded)
    if (choice === undefined) return
    isAllowed = choice
    await browsers.close()
    await learn()
  }
  await browsers.watchInApp(page, follow, learn)
}

/** Asks the platform again whether the account is linked; undefined without an answer. */
const isLinked = () => askForLink('garmin', loadGarminLink)

/** Garmin leads back to the platform's own page: only there it tells what the participant chose. */
function choiceIn(page: string): boolean | undefined {
  const { origin, searchParams } = new URL(page)
  if (origin !== new URL(platformUrl('')).origin) return undefined
  if (searchParams.has('error')) return false
  // Until the end of 2026 Garmin may send `oauth_verifier`, which is "null" after a refusal.
  const code = searchParams.get('code') ?? searchParams.get('oauth_verifier')
  return code === null ? undefined : code !== '' && code !== 'null'
}

const endpoint = 'garminAuthenticated'

/** Loads whether Garmin is linked, unless that is known; `askForLink` first makes it unknown. */
export async function loadGarminLink(): Promise<void> {
  if (!PL.motion_garmin_enabled || PL.knownLinks.includes('garmin')) return
  type Reply = ServerReply & { authenticated?: boolean }
  const { reply } = await fetchReply<Reply>(address(endpoint), {
    silent: true,
    onlyLatest: endpoint,
  })
  if (!reply || isRefused(reply)) return
  PL.knownLinks.push('garmin')
  PL.motion_garmin_connected = reply.authenticated === true
}

/** Ends the link; it stays shown until the platform has taken that. */
export async function disconnectGarmin(): Promise<void> {
  const data = { user_esid: appCfg.user_esid }
  const send = toPlatform(address('disconnectGarmin'), { data })
  const isUnlinked = async () => (await isLinked()) === false
  const { isTaken, isHere } = await save({
    ...linkEntry('garmin'),
    send: sendThenCheck(send, isUnlinked),
  })
  if (!isTaken) return
  dropOlderAnswers(endpoint)
  PL.motion_garmin_connected = false
  // Home then offers to link a service again.
  if (isHere) PL.changePage('#home')
}
