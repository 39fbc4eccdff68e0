import { draw, find, hide, html, show, showIf } from '../core/drawing'
import { openInBrowser } from '../core/links/links'
import { openRewardCentre, rewardCentreOnDemand } from '../core/links/reward-centre'
import { hasPage } from '../core/pages'
import { type Card, PL } from '../core/pl'
import { address, fetchReply, hasFailed, isRefused, type ServerReply } from '../core/server/request'
import './next-steps.css'
import markup from './next-steps.html?raw'

type NextStep = ServerReply & {
  display?: boolean
  header: string
  sub_header: string
  button_text?: string
  button_action: string
  go_to_url?: string
}

/** The card that suggests the participant's next step. */
export const nextSteps: Card = {
  markup,
  prepare: loadWhatsNext,
  editions: ['zevora'],
}

/** Loads the next step; without one the card is hidden. After a failure an earlier step stays. */
async function loadWhatsNext(): Promise<void> {
  const { reply, outcome } = await fetchReply<NextStep>(address('getWhatsNext'), { silent: true })
  if (reply) drawNextStep(reply)
  else if (hasFailed(outcome) && !PL.nextStepsButtonAction) hide('.next-steps')
}

function drawNextStep(step: NextStep): void {
  if (isRefused(step) && PL.nextStepsButtonAction) return
  if (!step.display) return hide('.next-steps')
  PL.nextStepsButtonAction = step.button_action
  PL.goToUrl = step.go_to_url ?? ''
  draw('#mobile_next_steps_title', step.header)
  draw('#mobile_next_steps_subtitle', step.sub_header)
  // The platform marks the place of an icon in the label.
  const [label, afterIcon] = (step.button_text ?? '').split('<BlueFacebookIcon>')
  const icon = html`<i class="icon-facebook"></i>`
  draw('#nextStepsButton', afterIcon === undefined ? label : [label, icon, afterIcon])
  const page = pages.get(step.button_action)
  showIf(page === undefined || hasPage(page), '#nextStepsButton')
  show('.next-steps')
}

/** The pages to which steps lead. All apps have them so far; without its page a step would have no button. */
const pages = new Map([
  ['SENDMESSAGES', 'base-messages'],
  ['RECRUIT', 'base-messages'],
  ['SETTINGS', 'my-account'],
])

const steps: Record<string, () => unknown> = {
  FBFUNDRAISER: () => PL.createFacebookFundraiserCheckLogin(),
  SENDMESSAGES: () => PL.changePage('#base-messages'),
  SETTINGS: () => PL.changePage('#my-account'),
  DONATIONSURL: () => PL.openPersonalDonationFormUrl(),
  RECRUIT() {
    // Opens the messages on the tab for recruiting.
    PL.routeRecruit = true
    PL.changePage('#base-messages')
  },
  // Some reward centres have a new address for each visit, which is asked for then.
  GOTOURL: () =>
    PL.goToUrl === rewardCentreOnDemand ? openRewardCentre() : openInBrowser(PL.goToUrl),
}

/** Analytics knows this step by a fixed label, the others by the text of their button. */
const facebookLabel = 'facebook fundraiser'

export function takeNextStep(): unknown {
  const action = PL.nextStepsButtonAction ?? ''
  const shown = find('#nextStepsButton')?.textContent?.trim()
  PL.gaTrackEvent('mobile home', 'next step', action === 'FBFUNDRAISER' ? facebookLabel : shown)
  return Object.hasOwn(steps, action) ? steps[action]() : undefined
}
