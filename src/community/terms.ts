import { appCfg } from '../core/config'
import { createOLMboxDetailsPopUps } from '../core/dialogs/dialogs'
import { draw, find, html } from '../core/drawing'
import type { Page } from '../core/pages'
import { markSection } from '../core/parts/sections'
import { PL } from '../core/pl'
import { address } from '../core/server/request'
import { save, toPlatform } from '../core/server/save'
import { cleaned } from '../core/texts/outside-markup'
import { escaped, plain, text } from '../core/texts/text'
import { loadCommunityPolicy } from '../strings'
import {
  accessCommunity,
  type CommunityStatus,
  dropOlderStatusAnswers,
  enterCommunity,
  takeStatus,
} from './status'
import markup from './terms.html?raw'

const checkbox = (name: string) => find<HTMLInputElement>(`#community_checkbox_${name}_input`)
const isTicked = (name: string) => checkbox(name)?.checked === true

/** The page on which participants accept the community's terms: a detour when they first enter. */
export const termsPage: Page = {
  id: 'community-terms',
  isDetour: true,
  markup,
  beforeShow() {
    markSection('Community')
    // Others see the default avatar until the participant adds a photo.
    PL.communityPhoto = appCfg.community_avatar || undefined
    greet()
    // Right after the sign-in the participant's name may not be loaded yet.
    PL.participantKnown().then(greet)
    for (const name of ['respect', 'private_message', 'name_photo']) {
      const input = checkbox(name)
      if (!input) continue
      input.checked = name !== 'respect'
      input.onchange = () => reportChoice(name)
    }
    enableButton()
  },
}

const greet = () =>
  draw(
    '#community_terms_welcome',
    text('community_terms_welcome', { '<user>': PL.getUserInfoFirstName }),
  )

/** Reports a tapped checkbox. Odd, but kept: only the first one's label tells whether it was ticked. */
function reportChoice(name: string): void {
  const labels: Record<string, string> = {
    respect: isTicked('respect') ? 'agree to policy' : "doesn't agree to policy",
    private_message: 'messaging enabled',
    name_photo: 'full name and photo',
  }
  PL.gaTrackEvent('community', 'policy', labels[name])
  enableButton()
}

function enableButton(): void {
  const button = find<HTMLButtonElement>('#community_terms_agree_button')
  if (button) button.disabled = !isTicked('respect')
}

/** Shows the community's acceptable-use policy, titled "Privacy Policy", with the charity's name and contact. */
export async function showCommunityPrivacyPolicy(): Promise<void> {
  let policy = await loadCommunityPolicy(appCfg.language)
  for (const name of ['charity_name', 'charity_email', 'charity_phone'] as const) {
    policy = policy.replaceAll(`<${name}>`, () => escaped(PL[name] ?? ''))
  }
  createOLMboxDetailsPopUps({
    title: text('privacy_policy_dialog_title'),
    message: html`<div class="prose">${cleaned(policy)}</div>`,
    buttons: [{ text: text('community_policy_close_button') }],
  })
}

export async function agreeToCommunityTerms(): Promise<void> {
  PL.gaTrackEvent('community', 'policy', 'accept policy')
  const withPhoto = isTicked('name_photo')
  const url = address('updateUserCommunityEnabled')
  const data = {
    private_message: Number(isTicked('private_message')),
    name_photo: Number(withPhoto),
  }
  const { isTaken, isHere, reply } = await save({
    name: plain('community_terms_agree_button'),
    from: '#community-terms .card',
    send: toPlatform<CommunityStatus>(url, {
      data,
      isTaken: (status) => status?.community_enabled === true,
    }),
  })
  if (!isTaken || !reply) return
  dropOlderStatusAnswers()
  takeStatus(reply)
  PL.community_photo_hidden = !withPhoto
  // People who show a photo can add one first.
  if (isHere) await (withPhoto ? accessCommunity('photo') : enterCommunity())
}
