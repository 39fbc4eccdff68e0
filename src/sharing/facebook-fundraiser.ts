import { appCfg } from '../core/config'
import { tellProblem, tellSuccess } from '../core/dialogs/dialogs'
import { draw, hide, show } from '../core/drawing'
import { isOn } from '../core/edition/settings'
import { openInBrowser } from '../core/links/links'
import { whileOpen } from '../core/pages'
import { type Card, PL } from '../core/pl'
import { reasonOf } from '../core/server/refusal'
import {
  address,
  dropOlderAnswers,
  fetchReply,
  type ServerReply,
  succeeded,
} from '../core/server/request'
import { save, toPlatform } from '../core/server/save'
import { plain, text } from '../core/texts/text'
import { facebook } from '../device/facebook'
import { loadFBjs, signInToFacebook } from './facebook-account'
import markup from './facebook-fundraiser.html?raw'

const card = '#facebook_fundraiser'
const permission = 'manage_fundraisers'

/** With `use_server_error` a refusal has a reason that people may read. */
type FundraiserReply = ServerReply & { fundraiser_url?: string; use_server_error?: boolean }

/** The card that creates a fundraiser on Facebook, or leads to the existing one. */
export const facebookFundraiser: Card = {
  markup,
  async prepare() {
    if (!isOn(PL.mobile_facebookfundraise_info)) return hide(card)
    const { reply, outcome } = await loadFundraiser()
    if (outcome === 'dropped') return
    if (!reply) return hide(card)
    drawFundraiser(reply)
    show(card)
    facebook.logEvent('Mobile App FB Banner Viewed', appCfg.installed)
  },
}

const onlyLatest = 'Facebook fundraiser'

const loadFundraiser = () =>
  fetchReply<FundraiserReply>(address('getFacebookFundraiser'), { silent: true, onlyLatest })

function drawFundraiser(reply?: FundraiserReply): void {
  const hasFundraiser = succeeded(reply)
  PL.facebookFundraiserURL = (hasFundraiser && reply?.fundraiser_url) || ''
  const title = hasFundraiser
    ? 'mobile_facebook_fundraiser_title_manage'
    : 'mobile_facebook_fundraiser_title'
  draw(`${card}_title`, text(title))
  showButton(hasFundraiser ? 'goto' : 'connect')
}

function showButton(shown: 'connect' | 'creating' | 'goto'): void {
  hide(`${card} > .btn`)
  show(`${card}_${shown}_button`)
}

export function openFacebookFundraiser(): void {
  PL.gaTrackEvent('home', 'facebook fundraiser', 'manage button')
  openInBrowser(PL.facebookFundraiserURL)
}

export function connectFacebookFundraiser(): Promise<void> {
  PL.gaTrackEvent('home', 'facebook fundraiser', 'connect button')
  return createFacebookFundraiserCheckLogin()
}

/** Signs in to Facebook, asks for the permission and creates the fundraiser; stops if people cancel. */
export async function createFacebookFundraiserCheckLogin(): Promise<void> {
  facebook.logEvent('Mobile App FB Banner Create', appCfg.installed)
  const isOpen = whileOpen()
  await loadFBjs()
  if (!isOpen()) return
  // `FBjsloaded` is whether Facebook's SDK is ready.
  if (!appCfg.FBjsloaded) return tellProblem('mobile_facebook_fundraise_failed')
  // Facebook's page would cover the one to which people have gone meanwhile.
  const signIn = async (name: string) => (isOpen() ? signInToFacebook([name]) : undefined)
  const session = (await facebook.accessToken()) ?? (await signIn('public_profile'))
  if (!session) return
  const isGranted = await facebook.hasGranted(permission, session)
  const token = isGranted ? session : await signIn(permission)
  if (token && isOpen()) await createFacebookFundraiser(token)
}

/** Makes the platform create the fundraiser; the token has the needed permission. */
async function createFacebookFundraiser(token: string): Promise<void> {
  showButton('creating')
  const { isTaken, reply } = await save<FundraiserReply>({
    name: plain('mobile_facebook_fundraiser_title'),
    from: card,
    send: toPlatform(address('facebookFundraiser'), {
      data: { token },
      isTaken: succeeded,
    }),
    async hasArrived() {
      const { reply } = await loadFundraiser()
      return reply && succeeded(reply) && reply
    },
    button: 'close_text',
    explain: (reply) =>
      (reply?.use_server_error && reasonOf(reply)) || text('mobile_facebook_fundraise_failed'),
  })
  // An answer to an older request would say that there is no fundraiser.
  dropOlderAnswers(onlyLatest)
  drawFundraiser(isTaken ? reply : undefined)
  if (!isTaken) return
  tellSuccess('mobile_facebook_fundraise_success')
  facebook.logEvent('Mobile App FB Banner Connected', appCfg.installed)
}
