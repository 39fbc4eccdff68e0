import { appCfg } from '../core/config'
import { createOLMbox } from '../core/dialogs/dialogs'
import { check, type Rule } from '../core/parts/forms'
import { tellPlatform } from '../core/server/request'
import { type Answer, about, save, tellOf } from '../core/server/save'
import { text } from '../core/texts/text'
import { isVisible } from '../core/visible'
import type { ChatReply } from './chat-step'
import { baseCommunityAllForumsClick } from './forum-list'
import { type CommunityPost, esidOf } from './posts'
import { accessCommunity } from './status'
import { endWriting, shownWriting, written } from './writing'

/** The forms of the community are checked by the same box. */
export const checkMessage = (rules: Rule[]): boolean =>
  check(rules, { title: 'notice', button: 'community_message_required_field_close' })

/**
 * Sends the message that shows. Once it is taken there is room for the next; a refused one stays, and
 * `goBack` leads its writer back to the community. Answers whether they still look at it.
 */
export async function sendWriting(
  name: string,
  send: () => Promise<Answer<ChatReply>>,
  goBack?: () => unknown,
): Promise<{ isTaken: boolean; isHere: boolean; message?: CommunityPost }> {
  const writing = shownWriting()
  const isCommand = written()?.text.startsWith('/')
  const isShown = () => Boolean(writing && isVisible(writing.form))
  let answer: ReturnType<typeof send> | undefined
  const { isTaken, isHere, reply } = await save({
    name,
    from: writing?.form,
    send: () => (answer = send()),
    tell(reply) {
      if (isCommand) tellOf(name, text('community_message_command'))
      else if (reply?.data) tellBlocked(name, reply.data, isShown() ? goBack : undefined)
      else tellOf(name, text('cannot_post_message'))
    },
  })
  const isStillHere = isHere && isShown()
  // Also for who has left the event before it was taken.
  if (writing && (isTaken || (await answer)?.outcome === 'taken')) endWriting(writing)
  return { isTaken, isHere: isStillHere, message: reply?.data }
}

/** The platform hears of what the chat service's moderation has refused. */
function tellBlocked(name: string, post: CommunityPost, goBack?: () => unknown): void {
  tellPlatform('addCommunityBlockedMessage', undefined, {
    message: post.html,
    user_id: esidOf(post.user?.id),
    event_id: appCfg.event_esid,
    created_at: post.created_at,
    message_id: post.id,
  })
  tell(name, 'blocked_message', goBack)
}

/** The list of posts, from wherever people have gone meanwhile. */
export function returnToCommunity(): void {
  baseCommunityAllForumsClick()
  accessCommunity('base')
}

/** Says how it went with a message; the box's button leads back to the community. */
export function tell(
  name: string,
  how: 'message_sent' | 'message_delete' | 'blocked_message',
  goBack?: () => unknown,
): void {
  createOLMbox({
    title: text(`community_${how}_title`),
    message: about(name, text(`community_${how}_details`)),
    buttons: goBack && [{ text: text('community_message_sent_return_button'), onclick: goBack }],
    onlyTells: true,
  })
}
