import { appCfg } from '../core/config'
import { displayMsg, tellSuccess } from '../core/dialogs/dialogs'
import { draw, hide, show } from '../core/drawing'
import { PL } from '../core/pl'
import { hasSessionEnded } from '../core/server/expired-session'
import { reasonOf } from '../core/server/refusal'
import { address, ajaxRequest, type ServerReply } from '../core/server/request'
import { plain, text } from '../core/texts/text'
import { facebook } from '../device/facebook'
import { loadFBjs, signInToFacebook } from './facebook-account'

const card = '#facebook_fundraiser'
const permission = 'manage_fundraisers'

/** Leads through Facebook's sign-in and permission; a participant who gives up ends it there. */
export async function createFacebookFundraiserCheckLogin(): Promise<void> {
  await loadFBjs()
  if (!appCfg.FBjsloaded) return refuse()
  const session = (await facebook.accessToken()) ?? (await signInToFacebook(['public_profile']))
  if (!session) return
  const isGranted = await facebook.hasGranted(permission, session)
  const token = isGranted ? session : await signInToFacebook([permission])
  if (token) await createFacebookFundraiser(token)
}

type FundraiserReply = ServerReply & { fundraiser_url?: string; use_server_error?: boolean }

/** Lets the platform create the fundraiser, with a token that allows it. */
async function createFacebookFundraiser(token: string): Promise<void> {
  showButton('creating')
  const outcome = await ajaxRequest<FundraiserReply>({
    url: address('facebookFundraiser'),
    type: 'POST',
    data: { token },
    dataType: 'json',
    success(reply) {
      if (reply.success !== true) return refuse(reply)
      tellSuccess('mobile_facebook_fundraise_success')
      facebook.logEvent('Mobile App FB Banner Connected')
      PL.facebookFundraiserURL = reply.fundraiser_url ?? ''
      draw(`${card}_title`, text('mobile_facebook_fundraiser_title_manage'))
      showButton('goto')
    },
    error: () => refuse(),
  })
  if (outcome === 'not sent') showButton('connect')
}

function refuse(reply: FundraiserReply = {}): void {
  const reason =
    (reply.use_server_error && reasonOf(reply)) || plain('mobile_facebook_fundraise_failed')
  if (!hasSessionEnded(reply)) displayMsg(reason, text('error_text'), text('close_text'))
  PL.facebookFundraiserURL = ''
  showButton('connect')
}

function showButton(shown: 'connect' | 'creating' | 'goto'): void {
  hide(`${card} > .btn`)
  show(`${card}_${shown}_button`)
}
