import { ask } from '../core/dialogs/ask'
import { closing, createOLMbox, type DialogButton, displayMsg } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { requestOrTell } from '../core/server/one-step'
import { address, type ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'
import { attempt } from './chat-step'
import { editCommunityPost } from './composer'
import { baseCommunityAllForumsClick } from './forum-list'
import type { Place } from './message'
import { tell } from './message-result'
import { startPrivateChat } from './new-chat'
import { type ChatUser, esidOf, isBlocked, isOwn } from './posts'
import { baseCommunityPrivateClick } from './private-list'
import { reopenTopic } from './topic'
import { whileViewed } from './views'

/** Where a step is reported from; private chats are for nobody's statistics. */
const reported: Record<Place, string | undefined> = {
  main: 'posts page',
  topic_main: 'unique post',
  topic: 'unique post',
  private: undefined,
}

/** What can be done about a message: report it, write to its author, change one's own. */
export function showMessageDialog(id: string, user: ChatUser, place: Place): void {
  const report = (label: string) => {
    const action = reported[place]
    if (action) PL.gaTrackEvent('community', action, label)
  }
  const buttons: DialogButton[] = [
    {
      ...closing(text('community_report_offensive'), () => {
        if (place === 'private') PL.gaTrackEvent('community', 'private', 'offensive')
        else report('offensive')
        return reportMessageAsOffensive(id)
      }),
      class: 'ghost',
    },
  ]
  const isMine = isOwn(user)
  if (place === 'private' && !isMine) {
    buttons.push(closing(text('community_block_user'), () => confirmBlockUser(id)))
  }
  if (place !== 'private' && mayWriteTo(user)) {
    buttons.push(
      closing(text('community_send_private_message_button_dialog'), () => {
        report('send private message')
        startPrivateChat(user)
      }),
    )
  }
  if (place !== 'private' && isMine) {
    buttons.push(
      closing(text('community_edit_post_button_dialog'), () => editCommunityPost(id)),
      closing(text('community_delete_post_button_dialog'), () =>
        deleteCommunityPostOption(id, place),
      ),
    )
  }
  createOLMbox({
    title: text('community_report_offensive_action_lightbox'),
    buttons,
    close: () => report('close more option'),
  })
}

const mayWriteTo = (user: ChatUser) =>
  PL.community_allow_private_messages &&
  PL.communityValidRecipients.map(String).includes(esidOf(user.id)) &&
  !isBlocked(user.id) &&
  !isOwn(user)

async function deleteCommunityPostOption(id: string, place: Place): Promise<void> {
  const isSure = await ask({
    title: text('confirm_delete_post_text'),
    message: text('exit_delete_post_confirm_text'),
    answers: [
      ['action_delete_post_text', true],
      ['cancel_text', false],
    ],
  })
  if (isSure) await deleteCommunityPost(id, place)
}

async function deleteCommunityPost(message: string, place: Place): Promise<void> {
  const isStillHere = whileViewed()
  const url = address('deleteCommunityMessage', { message })
  await requestOrTell({ url, type: 'GET' }, async () => {
    if (isStillHere()) await (place === 'topic' ? reopenTopic() : baseCommunityAllForumsClick())
    tell(
      'community_message_delete_title',
      'community_message_delete_details',
      baseCommunityAllForumsClick,
    )
  })
}

/** A supervisor looks at the message; until then it stays. */
async function reportMessageAsOffensive(id: string): Promise<void> {
  const flags = {
    flagged: true,
    flagged_by: esidOf(PL.streamChat?.userID),
    flagged_at: new Date().toISOString(),
  }
  const answer = await attempt((chat) => chat.partialUpdateMessage(id, { set: flags }))
  if (answer) {
    displayMsg(
      text('community_report_offensive_success'),
      ' ',
      text('community_report_offensive_close_button'),
    )
  }
}

async function confirmBlockUser(id: string): Promise<void> {
  const isStillHere = whileViewed()
  const user = (await attempt((chat) => chat.getMessage(id)))?.message.user
  if (!user || !isStillHere()) return
  const isSure = await ask({
    title: ' ',
    message: text('community_block_user_confirmation_message', { '<block_user>': user.name ?? '' }),
    answers: [
      ['community_block_user_confirmation_yes', true],
      ['community_block_user_confirmation_no', false],
    ],
  })
  if (isSure) await blockUser(esidOf(user.id))
}

type BlockReply = ServerReply & {
  blocked_users?: (string | number)[]
  community_team?: (string | number)[]
}

async function blockUser(blocked_user: string): Promise<void> {
  const isStillHere = whileViewed()
  const url = address('addCommunityBlockedUser', { blocked_user })
  await requestOrTell({ url, type: 'POST', dataType: 'json' }, (reply: BlockReply) => {
    PL.community_blocked_users = reply.blocked_users ?? PL.community_blocked_users
    PL.community_team = reply.community_team ?? PL.community_team
    if (isStillHere()) baseCommunityPrivateClick()
    displayMsg(
      text('community_block_user_success_message'),
      ' ',
      text('community_block_user_success_close'),
    )
  })
}
