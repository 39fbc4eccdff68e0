import { all, draw, html } from '../core/drawing'
import { whenNextPageIs } from '../core/pages'
import { check, rule } from '../core/parts/forms'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { address, ajaxRequest, type Outcome } from '../core/server/request'
import { text } from '../core/texts/text'
import { attempt } from './chat-step'
import { portrait } from './message'
import { handleMessageResult } from './message-result'
import { type ChatUser, isBlocked } from './posts'
import { namesOf } from './private-list'
import { written } from './reply'
import { accessCommunity } from './status'
import { showView, whileViewed } from './views'

/** Writes to somebody, from wherever the participant has found them. */
export function startPrivateChat(user: ChatUser): void {
  whenNextPageIs('community-private', () => {
    PL.community_recipients = [user]
    communitySendPrivateMessage()
  })
  accessCommunity('private')
}

/** Shows the form for a new chat, with those whom it is for. */
export function communitySendPrivateMessage(): void {
  showView('community_private_create_chat')
  draw(
    '#private_chat_recipient',
    namesOf(PL.community_recipients) || text('private_chat_recipient'),
  )
}

const name = (user: ChatUser) => (user.name ?? '').toLowerCase()

/** Asks who can be written to. */
export function loadRecipients(): Promise<Outcome> {
  return ajaxRequest<{ recipients?: ChatUser[] }>({
    url: address('getCommunityRecipients'),
    type: 'GET',
    dataType: 'json',
    silent: true,
    success({ recipients }) {
      if (!recipients || (recipients.length === 0 && PL.all_community_recipients)) return
      PL.all_community_recipients = recipients
        .filter((user) => user.name?.trim() && !isBlocked(user.id))
        .sort((one, other) => name(one).localeCompare(name(other)))
    },
  })
}

/** Lets the participant choose whom to write to. */
export async function showSelectMemberDialog(): Promise<void> {
  showView('community_private_chat_recipients')
  draw('#community_recipient_list', loadingNotice())
  const outcome = await loadRecipients()
  if (outcome === 'dropped') return
  if (!PL.all_community_recipients) {
    return draw('#community_recipient_list', failureNotice(showSelectMemberDialog))
  }
  draw(
    '#community_recipient_list',
    html`<div class="rows">${offeredRecipients().map(choice)}</div>`,
  )
}

const isChosen = ({ id }: ChatUser) => PL.community_recipients.some((user) => user.id === id)

/** Somebody who was met elsewhere stays chosen, also when the list doesn't have them. */
function offeredRecipients(): ChatUser[] {
  const listed = PL.all_community_recipients ?? []
  const others = PL.community_recipients.filter(({ id }) => !listed.some((user) => user.id === id))
  return [...others, ...listed]
}

const choice = (user: ChatUser) => html`<label class="check">
  <input type="checkbox" value=${user.id} ?checked=${isChosen(user)} />
  ${portrait(user)}<span>${user.name}</span>
</label>`

export function exitSelectRecipients(isDone: boolean): void {
  const ticked = isDone ? all('#community_recipient_list :checked') : []
  const ids = ticked.map((box) => (box as HTMLInputElement).value)
  PL.community_recipients = offeredRecipients().filter(({ id }) => ids.includes(id))
  communitySendPrivateMessage()
}

/** Begins a chat, or goes on with the one that these people have already. */
export async function createPrivateChat(): Promise<void> {
  PL.gaTrackEvent('community', 'create private', 'send')
  const message = written('#private_chat_message')
  const isComplete = check([
    rule('#private_chat_message', !message, 'community_message_required_message_field'),
  ])
  if (!isComplete || !message) return
  if (PL.community_recipients.length === 0) return showSelectMemberDialog()
  const isStillHere = whileViewed()
  const answer = await attempt(async (chat) => {
    const members = [
      ...new Set([...PL.community_recipients.map(({ id }) => id), chat.userID ?? '']),
    ]
    const channel = chat.channel('messaging', { members })
    await channel.watch()
    return channel.sendMessage(message)
  })
  if (answer) await handleMessageResult(answer.message, 'private_post', isStillHere())
}
