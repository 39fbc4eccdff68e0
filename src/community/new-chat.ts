import { all, draw, find, html } from '../core/drawing'
import { whenNextPageIs } from '../core/pages'
import { rule } from '../core/parts/forms'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { address, becomeLatest, fetchReply } from '../core/server/request'
import { colon, text } from '../core/texts/text'
import { messageSender } from './chat-step'
import { portrait } from './message'
import { type ChatUser, isBlocked, titleOrText } from './posts'
import { baseCommunityPrivateClick, namesOf } from './private-list'
import { checkMessage, saySent, sendWriting } from './sending'
import { accessCommunity } from './status'
import { showView } from './views'
import { lastBegun, showMessageForm, shownWriting, writtenMessage } from './writing'

const view = 'community_private_create_chat'

/** Opens the form for a new chat with somebody, from any page. */
export function startPrivateChat(user: ChatUser): void {
  whenNextPageIs('community-private', () => communitySendPrivateMessage([user]))
  accessCommunity('private')
}

/** Shows the form for a new chat with `users`; without any, the one with the last unsent message. */
export function communitySendPrivateMessage(users = lastBegun(view)?.recipients ?? []): void {
  showMessageForm(view, idsOf(users))
  addressTo(users)
}

const idsOf = (users: ChatUser[]) => users.map(({ id }) => id).join()

/** Makes `users` the recipients of the visible message. */
function addressTo(users: ChatUser[]): void {
  // Leaves out people who were blocked after they had been chosen.
  const recipients = users.filter(({ id }) => !isBlocked(id))
  showView(view)
  // The message is kept under its recipients until it is sent, and shows again with a new chat with them.
  Object.assign(shownWriting() ?? {}, { recipients, about: idsOf(recipients) })
  draw('#private_chat_recipient', namesOf(recipients) || text('private_chat_recipient'))
}

const name = (user: ChatUser) => (user.name ?? '').toLowerCase()

/** Loads the people to whom the participant can write. */
export async function loadRecipients(): Promise<void> {
  type Reply = { recipients?: ChatUser[] }
  const { reply } = await fetchReply<Reply>(address('getCommunityRecipients'), { silent: true })
  const recipients = reply?.recipients
  // An empty answer doesn't replace an earlier list, from which people can still choose.
  if (!recipients || (recipients.length === 0 && PL.all_community_recipients)) return
  PL.all_community_recipients = recipients
    .filter((user) => user.name?.trim() && !isBlocked(user.id))
    .sort((one, other) => name(one).localeCompare(name(other)))
}

/** Shows the list on which participants choose the people of a new chat. */
export async function showSelectMemberDialog(
  chosen = shownWriting()?.recipients ?? [],
): Promise<void> {
  const place = '#community_recipient_list'
  showView('community_private_chat_recipients')
  draw(place, loadingNotice())
  const stillCounts = becomeLatest('choice of recipients')
  await loadRecipients()
  // If people have cancelled the choice and begun another, the list belongs to that.
  if (!stillCounts()) return
  const listed = PL.all_community_recipients
  const retry = () => showSelectMemberDialog(chosen)
  if (!listed) return draw(place, failureNotice(retry))
  const isIn = (users: ChatUser[], { id }: ChatUser) => users.some((user) => user.id === id)
  // Adds chosen people who aren't in the list, for example from a profile.
  const others = chosen.filter((user) => !isIn(listed, user))
  const choice = (user: ChatUser) => html`<label class="check">
    <input type="checkbox" value=${JSON.stringify(user)} ?checked=${isIn(chosen, user)} />
    ${portrait(user)}<span>${user.name}</span>
  </label>`
  draw(place, html`<div class="rows">${[...others, ...listed].map(choice)}</div>`)
}

/**
 * Returns to the message: "Next" addresses it to the ticked people. Odd, but kept: "Cancel" removes all
 * recipients, including those chosen before.
 */
export function exitSelectRecipients(isNext: boolean): void {
  // Before the list has loaded, "Next" changes nothing.
  if (isNext && !find('#community_recipient_list input')) return showView(view)
  const ticked = isNext ? all('#community_recipient_list :checked') : []
  addressTo(ticked.map((checkbox) => JSON.parse((checkbox as HTMLInputElement).value)))
}

/** Sends the message to the chat of these people, which the chat service creates if there is none. */
export async function createPrivateChat(): Promise<void> {
  PL.gaTrackEvent('community', 'create private', 'send')
  const message = writtenMessage()
  const recipients = shownWriting()?.recipients ?? []
  const isComplete = checkMessage([
    rule('#private_chat_message', !message, 'community_message_required_message_field'),
  ])
  if (!isComplete || !message) return
  if (recipients.length === 0) return showSelectMemberDialog()
  const chatName = `${namesOf(recipients)}${colon()} ${titleOrText(message)}`
  // Also the way back from the dialog about a refused message.
  const openChatList = baseCommunityPrivateClick
  const { isTaken, isHere } = await sendWriting(
    chatName,
    messageSender((chat) => {
      const members = new Set([...recipients.map(({ id }) => id), chat.userID ?? ''])
      return chat.channel('messaging', { members: [...members] })
    }, message),
    openChatList,
  )
  if (isTaken) saySent(chatName)
  if (isTaken && isHere) openChatList()
}
