import { draw, fieldValue, showIf } from '../core/drawing'
import type { Page } from '../core/pages'
import { emptyForm } from '../core/parts/entry'
import { isEmail, rule } from '../core/parts/forms'
import { markSection } from '../core/parts/sections'
import { PL } from '../core/pl'
import { address } from '../core/server/request'
import { save, toPlatform } from '../core/server/save'
import { text } from '../core/texts/text'
import { checkMessage } from './sending'
import { accessCommunity, banState, dropOlderStatusAnswers, loadStatus } from './status'

/**
 * The entrance of the community, which the bottom bar opens: a detour that leads on into it at once. Only
 * banned people stay, and can write an appeal.
 */
export const bannedPage: Page = {
  id: 'community-banned',
  isDetour: true,
  markup: `
    <h1 langId="mobile_base_community_banned_title"></h1>
    <form id="community_banned_main" class="card hidden" data-waits novalidate>
      <h2 langId="community_banned_heading"></h2>
      <p langId="community_banned_subheading1"></p>
      <p langId="community_banned_subheading2"></p>
      <label>
        <span langBare="community_banned_email_label"></span>
        <input id="community_banned_email_input" type="email" autocomplete="email">
      </label>
      <label>
        <span langBare="community_banned_message_label"></span>
        <textarea id="community_banned_comment_textarea" rows="5"></textarea>
      </label>
      <button class="btn" data-action="sendCommunityBannedMessage"
        langId="community_banned_send_message"></button>
    </form>
    <section id="community_banned_submitted" class="card done hidden">
      <i class="icon-circle-check"></i>
      <h2 id="community_banned_submitted_heading"></h2>
      <p langId="community_banned_submitted_subheading"></p>
    </section>
    <div id="community_door"></div>`,
  beforeShow() {
    markSection('Community')
    // Removes the notice that `accessCommunity` shows here after a failure.
    draw('#community_door', '')
    showBan()
    // `accessCommunity` loads the status if it is unknown, then opens the posts ("base") or shows the ban.
    if (!isBanned()) accessCommunity('base').then(showBan)
  },
}

const isBanned = () => ['banned', 'submitted'].includes(PL.community_user_banned ?? '')

function showBan(): void {
  showIf(PL.community_user_banned === 'banned', '#community_banned_main')
  showIf(PL.community_user_banned === 'submitted', '#community_banned_submitted')
  draw(
    '#community_banned_submitted_heading',
    text('community_banned_submitted_heading', { '<user_name>': PL.getUserInfoFirstName }),
  )
}

export async function sendCommunityBannedMessage(): Promise<void> {
  const [emailField, messageField] = [
    '#community_banned_email_input',
    '#community_banned_comment_textarea',
  ]
  const [email, message] = [emailField, messageField].map(fieldValue)
  const isComplete = checkMessage([
    rule(emailField, !email, 'community_banned_required_email_field'),
    rule(emailField, !isEmail(email), 'community_banned_valid_email_field'),
    rule(messageField, !message, 'community_banned_required_message_field'),
  ])
  if (!isComplete) return
  const { isTaken } = await save({
    // Dialogs about the appeal quote its text.
    name: message,
    from: '#community_banned_main',
    send: toPlatform(address('sendCommunityBannedMessage'), { data: { text: message, email } }),
    async hasArrived() {
      const { reply } = await loadStatus()
      return reply?.ban_data && banState(reply.ban_data) === 'submitted'
    },
  })
  if (!isTaken) return
  // An older answer would show the form again.
  dropOlderStatusAnswers()
  PL.community_user_banned = 'submitted'
  emptyForm(bannedPage.id)
  showBan()
}
