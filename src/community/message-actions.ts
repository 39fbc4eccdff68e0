import { ask } from '../core/dialogs/ask'
import { createOLMbox, type DialogButton, displayMsg } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { address, type ServerReply } from '../core/server/request'
import { about, save, toPlatform } from '../core/server/save'
import { text } from '../core/texts/text'
import { chatCaller } from './chat-step'
import { editCommunityPost } from './composer'
import { baseCommunityAllForumsClick } from './forum-list'
import { keepPost } from './load-posts'
import type { Place } from './message'
import { startPrivateChat } from './new-chat'
import { type ChatUser, esidOf, isBlocked, isOwn } from './posts'
import { baseCommunityPrivateClick } from './private-list'
import { returnToCommunity, tell } from './sending'
import { dropOlderStatusAnswers } from './status'
import { reopenTopic } from './topic'
import { whileViewed } from './views'

/** The analytics action for each place. In private chats, only the tap on "offensive" is tracked. */
const analyticsActions: Record<Place, string | undefined> = {
  main: 'posts page',
  topic_main: 'unique post',
  topic: 'unique post',
  private: undefined,
}

/** A space leaves the title of a dialog empty; without it the dialog would be called "Notice". */
const noTitle = ' '

/**
 * Opens the menu of a message: report it, write to or block its author, edit or delete one's own. `name` is the
 * message's title or text, by which dialogs name it.
 */
export function showMessageDialog(id: string, user: ChatUser, place: Place, name: string): void {
  const track = (label: string) => {
    const action = analyticsActions[place]
    if (action) PL.gaTrackEvent('community', action, label)
  }
  // Odd, but kept: people can also report their own messages.
  const buttons: DialogButton[] = [
    {
      text: text('community_report_offensive'),
      onclick: () => {
        if (place === 'private') PL.gaTrackEvent('community', 'private', 'offensive')
        else track('offensive')
        return reportMessageAsOffensive(id, name)
      },
      class: 'ghost',
    },
  ]
  const isMine = isOwn(user)
  if (place === 'private' && !isMine) {
    buttons.push({ text: text('community_block_user'), onclick: () => blockUser(user) })
  }
  if (place !== 'private' && mayWriteTo(user)) {
    buttons.push({
      text: text('community_send_private_message_button_dialog'),
      onclick: () => {
        track('send private message')
        startPrivateChat(user)
      },
    })
  }
  if (place !== 'private' && isMine) {
    buttons.push(
      { text: text('community_edit_post_button_dialog'), onclick: () => editCommunityPost(id) },
      {
        text: text('community_delete_post_button_dialog'),
        onclick: () => deleteCommunityPost(id, place, name),
      },
    )
  }
  createOLMbox({
    title: text('community_report_offensive_action_lightbox'),
    buttons,
    close: () => track('close more option'),
  })
}

const mayWriteTo = (user: ChatUser) =>
  PL.community_allow_private_messages &&
  PL.communityValidRecipients.map(String).includes(esidOf(user.id)) &&
  !isBlocked(user.id) &&
  !isOwn(user)

async function deleteCommunityPost(message: string, place: Place, name: string): Promise<void> {
  const isSure = await ask({
    title: text('confirm_delete_post_text'),
    message: about(name, text('exit_delete_post_confirm_text')),
    answers: [
      ['action_delete_post_text', true],
      ['cancel_text', false],
    ],
  })
  if (!isSure) return
  const isStillHere = whileViewed()
  // The platform expects GET here, although the call deletes.
  const send = toPlatform(address('deleteCommunityMessage', { message }), { type: 'GET' })
  if (!(await save({ name, send })).isTaken) return
  // Marks the message as deleted in the loaded posts and replies.
  keepPost({ id: message, type: 'deleted' })
  // A deleted reply leaves its post open; a deleted post leads back to the list.
  if (isStillHere()) await (place === 'topic' ? reopenTopic() : baseCommunityAllForumsClick())
  // The button of this notice leads to the list from anywhere.
  tell(name, 'message_delete', returnToCommunity)
}

/** Marks a message as offensive for the charity's staff; it stays visible until they have decided. */
async function reportMessageAsOffensive(id: string, name: string): Promise<void> {
  const flags = {
    flagged: true,
    flagged_by: esidOf(PL.streamChat?.userID),
    flagged_at: new Date().toISOString(),
  }
  const send = chatCaller((chat) => chat.partialUpdateMessage(id, { set: flags }))
  if (!(await save({ name, send })).isTaken) return
  displayMsg(
    about(name, text('community_report_offensive_success')),
    noTitle,
    text('community_report_offensive_close_button'),
  )
}

type BlockReply = ServerReply & {
  blocked_users?: (string | number)[]
  community_team?: (string | number)[]
}

async function blockUser({ id, name = '' }: ChatUser): Promise<void> {
  const isSure = await ask({
    title: noTitle,
    message: text('community_block_user_confirmation_message', { '<block_user>': name }),
    answers: [
      ['community_block_user_confirmation_yes', true],
      ['community_block_user_confirmation_no', false],
    ],
  })
  if (!isSure) return
  const isStillHere = whileViewed()
  const url = address('addCommunityBlockedUser', { blocked_user: esidOf(id) })
  // With `json` an unreadable answer counts as missing, not as a success.
  const send = toPlatform<BlockReply>(url, { dataType: 'json' })
  const { isTaken, reply } = await save({ name, send })
  if (!isTaken) return
  // An answer to an older request would have the team's list from before the block.
  dropOlderStatusAnswers()
  PL.community_blocked_users = reply?.blocked_users ?? PL.community_blocked_users
  PL.community_team = reply?.community_team ?? PL.community_team
  if (isStillHere()) baseCommunityPrivateClick()
  displayMsg(
    about(name, text('community_block_user_success_message')),
    noTitle,
    text('community_block_user_success_close'),
  )
}
