import { appCfg } from '../core/config'
import { closing, createOLMbox } from '../core/dialogs'
import { fieldValue } from '../core/drawing'
import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/request'
import { text } from '../core/text'
import type { TextKey } from '../strings'
import { clearNewPostForm, clearReply } from './composer-form'
import { baseCommunityAllForumsClick } from './forum-list'
import { type CommunityPost, esidOf, isRefused } from './posts'
import { returnToPrivatePost } from './private-chat'
import { baseCommunityPrivateClick } from './private-list'
import { reopenTopic } from './topic'
import { isViewed } from './views'

/** What was sent: a reply, a post, a changed one, or the first message of a new chat. */
export type SentKind = 'topic' | 'private_topic' | 'post' | 'update' | 'private_post'

/** Where each leads once it is done; a refused one leads there by the button of its box. */
const goOn: Record<SentKind, () => unknown> = {
  topic() {
    clearReply()
    return reopenTopic('max')
  },
  private_topic: returnToPrivatePost,
  post: baseCommunityAllForumsClick,
  update: () => undefined,
  private_post: () =>
    isViewed('community-private', 'community_private_create_chat') && baseCommunityPrivateClick(),
}

/** The chat service has answered: with the stored message, or with a refusal in its place. */
export async function handleMessageResult(post: CommunityPost, kind: SentKind): Promise<unknown> {
  if (isRefused(post)) return tellBlocked(post, kind)
  if (kind !== 'post' && kind !== 'update') return goOn[kind]()
  // Whoever has gone on to something else meanwhile stays there.
  if (!isStillInForm(post)) {
    return tell('community_message_sent_title', 'community_message_sent_details')
  }
  clearNewPostForm()
  // However the box is closed, nobody is left with an empty form.
  await (PL.community_current_topic ? reopenTopic() : baseCommunityAllForumsClick())
  tell(
    'community_message_sent_title',
    'community_message_sent_details',
    baseCommunityAllForumsClick,
  )
}

const isStillInForm = ({ title = '' }: CommunityPost) =>
  isViewed('base-community', 'create_event_topic_section') &&
  fieldValue('#topic_subject_event') === title

/** The platform hears of what was refused. */
function tellBlocked(post: CommunityPost, kind: SentKind): void {
  ajaxRequest({
    url: address('addCommunityBlockedMessage'),
    type: 'POST',
    data: {
      message: post.html,
      user_id: esidOf(post.user?.id),
      event_id: appCfg.event_esid,
      created_at: post.created_at,
      message_id: post.id,
    },
    silent: true,
  })
  const back = kind === 'update' ? undefined : goOn[kind]
  tell('community_blocked_message_title', 'community_blocked_message_details', back)
}

/** Says how something ended; its button leads back to the community. */
export function tell(title: TextKey, message: TextKey, goBack?: () => unknown): void {
  createOLMbox({
    title: text(title),
    message: text(message),
    buttons: goBack && [closing(text('community_message_sent_return_button'), goBack)],
  })
}
