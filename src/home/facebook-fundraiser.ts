import { draw, hide, show, showIf } from '../core/drawing'
import { configOf } from '../core/edition/settings'
import { openChildBrowser } from '../core/links/links'
import { type Card, PL } from '../core/pl'
import { address, ajaxRequest } from '../core/server/request'
import { text } from '../core/texts/text'
import { facebook } from '../device/facebook'
import markup from './facebook-fundraiser.html?raw'

type FacebookFundraiser = { success?: boolean; fundraiser_url?: string }

const banner = '#facebook_fundraiser'

export const facebookFundraiser: Card = { markup, prepare: loadFacebookFundraiser }

/** Offers to create a fundraiser on Facebook, or leads to the one that exists. */
async function loadFacebookFundraiser(): Promise<void> {
  if (configOf(PL.mobile_facebookfundraise_info) !== 'true') return hide(banner)
  await ajaxRequest<FacebookFundraiser>({
    url: address('getFacebookFundraiser'),
    type: 'GET',
    dataType: 'json',
    silent: true,
    success: drawBanner,
    error: () => hide(banner),
  })
}

function drawBanner({ success, fundraiser_url = '' }: FacebookFundraiser): void {
  const exists = success === true
  PL.facebookFundraiserURL = exists ? fundraiser_url : ''
  const title = exists
    ? 'mobile_facebook_fundraiser_title_manage'
    : 'mobile_facebook_fundraiser_title'
  draw(`${banner}_title`, text(title))
  showIf(exists, `${banner}_goto_button`)
  showIf(!exists, `${banner}_connect_button`)
  hide(`${banner}_creating_button`)
  show(banner)
  facebook.logEvent('Mobile App FB Banner Viewed')
}

export function connectFacebookFundraiser(): unknown {
  PL.gaTrackEvent('home', 'facebook fundraiser', 'connect button')
  return startFacebookFundraiser()
}

/** The sharing room leads through Facebook's own steps. */
export function startFacebookFundraiser(): unknown {
  facebook.logEvent('Mobile App FB Banner Create')
  return PL.createFacebookFundraiserCheckLogin()
}

export function openFacebookFundraiser(): void {
  PL.gaTrackEvent('home', 'facebook fundraiser', 'manage button')
  openChildBrowser(PL.facebookFundraiserURL, true)
}
