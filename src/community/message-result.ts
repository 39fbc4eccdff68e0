import { appCfg } from '../core/config'
import { closing, createOLMbox } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/server/request'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { clearNewPostForm, clearReply } from './composer-form'
import { baseCommunityAllForumsClick } from './forum-list'
import { type CommunityPost, esidOf, isRefused } from './posts'
import { returnToPrivatePost } from './private-chat'
import { baseCommunityPrivateClick } from './private-list'
import { reopenTopic } from './topic'

/** What was sent: a reply, a post, a changed one, or the first message of a new chat. */
type SentKind = 'topic' | 'private_topic' | 'post' | 'update' | 'private_post'

/**
 * Where each leads once it is done; a refused one leads there by the button of its box. A refused change
 * can be mended where it stands.
 */
const goOn: Partial<Record<SentKind, () => unknown>> = {
  topic() {
    clearReply()
    return reopenTopic('max')
  },
  private_topic: returnToPrivatePost,
  post: baseCommunityAllForumsClick,
  private_post: baseCommunityPrivateClick,
}

/**
 * The chat service has answered: with the stored message, or with a refusal in its place. Whoever has
 * gone on to something else meanwhile stays there.
 */
export async function handleMessageResult(
  post: CommunityPost,
  kind: SentKind,
  isStillHere: boolean,
): Promise<unknown> {
  if (isRefused(post)) return tellBlocked(post, isStillHere ? goOn[kind] : undefined)
  if (kind !== 'post' && kind !== 'update') return isStillHere && goOn[kind]?.()
  if (!isStillHere) return tell('community_message_sent_title', 'community_message_sent_details')
  clearNewPostForm()
  // However the box is closed, nobody is left with an empty form.
  await (PL.community_current_topic ? reopenTopic() : baseCommunityAllForumsClick())
  tell(
    'community_message_sent_title',
    'community_message_sent_details',
    baseCommunityAllForumsClick,
  )
}

/** The platform hears of what was refused. */
function tellBlocked(post: CommunityPost, goBack?: () => unknown): void {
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
  tell('community_blocked_message_title', 'community_blocked_message_details', goBack)
}

/** Says how something ended; its button leads back to the community. */
export function tell(title: TextKey, message: TextKey, goBack?: () => unknown): void {
  createOLMbox({
    title: text(title),
    message: text(message),
    buttons: goBack && [closing(text('community_message_sent_return_button'), goBack)],
  })
}
