import { type Content, draw, drawEach, html, showIf } from '../core/drawing'
import { isOffered } from '../core/edition/editions'
import { hasPage, openPage } from '../core/pages'
import { type Card, PL } from '../core/pl'
import { address, fetchReply } from '../core/server/request'
import { customHomeBadgeClick, type GroupId } from './groups'

/** A task that the event gives its participants. */
type Step = {
  earned: boolean
  earned_name: string
  unearned_name: string
  /** "MOTION", "PERSONALDONATION" or "OPEN_URL_ADD_GROUP"; all others open the messages. */
  button_action: string
  button_url?: string
  add_to_group?: GroupId
}

export const checklist: Card = {
  markup: `
    <section class="card hidden checklist">
      <ul class="checklist_home_grid entries"></ul>
    </section>`,
  prepare: getCustomCheckList,
  editions: ['gestal', 'marvok'],
}

export async function getCustomCheckList(): Promise<void> {
  // Joining a group loads the list again, even in editions without a checklist.
  if (!isOffered(checklist)) return
  type Reply = { check_list?: Step[] }
  const { reply } = await fetchReply<Reply>(address('getCustomCheckList'), {
    silent: true,
    onlyLatest: 'checklist',
  })
  if (!reply?.check_list) return
  draw('.checklist_home_grid', drawEach(reply.check_list, drawStep))
  showIf(reply.check_list.length > 0, '.checklist')
}

function drawStep(step: Step): Content {
  if (step.earned) {
    return html`<li><span><i class="icon-circle-check"></i>${step.earned_name}</span></li>`
  }
  // On tablets there is no activity page, so this step has no button.
  if (step.button_action === 'MOTION' && !hasPage('get-active')) {
    return html`<li><span><i class="icon-circle"></i>${step.unearned_name}</span></li>`
  }
  return html`<li>
    <button @click=${() => takeStep(step)}>
      <i class="icon-circle"></i>${step.unearned_name}<i class="icon-chevron-right"></i>
    </button>
  </li>`
}

function takeStep({ unearned_name, button_action, button_url, add_to_group }: Step): void {
  PL.gaTrackEvent('mobile home', 'checklist', unearned_name)
  if (button_action === 'PERSONALDONATION') PL.openPersonalDonationFormUrl()
  else if (button_action === 'OPEN_URL_ADD_GROUP') {
    // Opens the link and adds the participant to the group.
    customHomeBadgeClick(button_url ?? '', add_to_group)
  } else openPage(button_action === 'MOTION' ? 'get-active' : 'base-messages')
}
