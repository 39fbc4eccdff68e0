import { appCfg } from '../core/config'
import { createOLMbox } from '../core/dialogs/dialogs'
import { currentPage } from '../core/pages'
import { check, type Rule } from '../core/parts/forms'
import { say } from '../core/parts/say'
import { tellPlatform } from '../core/server/request'
import { type Answer, about, save, tellAbout } from '../core/server/save'
import { labelFor, text } from '../core/texts/text'
import { isVisible } from '../core/visible'
import type { ChatReply } from './chat-step'
import { baseCommunityAllForumsClick } from './forum-list'
import { type CommunityPost, esidOf } from './posts'
import { accessCommunity } from './status'
import { showView } from './views'
import { endWriting, shownWriting, writtenMessage } from './writing'

/** Checks a form of the community and shows its errors in one dialog. */
export const checkMessage = (rules: Rule[]): boolean =>
  check(rules, { title: 'notice', button: 'community_message_required_field_close' })

/**
 * Sends the visible message, which dialogs call by `name`. A sent one leaves an empty form; a refused one stays,
 * and the dialog about it has a button that calls `goBack`. `isHere` tells whether the form is still open.
 */
export async function sendWriting(
  name: string,
  send: () => Promise<Answer<ChatReply>>,
  goBack?: () => unknown,
): Promise<{ isTaken: boolean; isHere: boolean; message?: CommunityPost }> {
  const writing = shownWriting()
  // The chat service takes text that begins with "/" for a command, and doesn't send it.
  const isCommand = writtenMessage()?.text.startsWith('/')
  const isShown = () => Boolean(writing && isVisible(writing.form))
  let answer: ReturnType<typeof send> | undefined
  const { isTaken, isHere, reply } = await save({
    name,
    from: writing?.form,
    send: () => (answer = send()),
    tell(reply) {
      if (isCommand) tellAbout(name, text('community_message_command'))
      // Moderation returns the message that it has refused; other refusals have no `data`.
      else if (reply?.data) tellBlocked(name, reply.data, isShown() ? goBack : undefined)
      else tellAbout(name, text('cannot_post_message'))
    },
  })
  const isStillHere = isHere && isShown()
  // `isTaken` is false after people have left the event, so the answer itself is checked too.
  if (writing && (isTaken || (await answer)?.outcome === 'taken')) endWriting(writing)
  return { isTaken, isHere: isStillHere, message: reply?.data }
}

/** Lets screen readers say that a message was sent; everybody else sees it appear. */
export const saySent = (name: string) => say(labelFor(name, 'community_sent'))

/** Tells the platform and the participant that moderation has refused the message. */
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

/** Opens the list of posts from any page. */
export function returnToCommunity(): void {
  if (currentPage() === 'base-community') return baseCommunityAllForumsClick()
  // The page then opens its list, even if people have begun another post.
  showView('community_main_all')
  accessCommunity('base')
}

/** Tells in a dialog that a message was sent, deleted or refused; its button calls `goBack`. */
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
