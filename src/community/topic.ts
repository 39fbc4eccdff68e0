import { draw, hide, html, showIf } from '../core/drawing'
import { emptyNotice, failureNotice, loadingNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { becomeLatest } from '../core/server/request'
import { age, attachments, author, likes } from './message'
import { type CommunityPost, forumKind, isHidden, type Topic } from './posts'
import { timeAgo } from './times'
import { isViewed, showView } from './views'
import { showMessageForm } from './writing'

/** The most replies that the chat service returns for one request. */
const mostReplies = 300

/** Shows a post with its replies. The scroll position "max" is the end of the page. */
export async function viewEventTopic(id: string, channel: string, scroll?: 'max'): Promise<void> {
  const open = PL.community_current_topic
  // `channel` is the forum's name, such as "team", or the channel's id. The topic needs the name, because
  // `showNewMessage` compares it with that of a new reply's forum.
  const topic: Topic = open?.id === id ? open : { id, channel: forumKind(channel) ?? channel }
  PL.community_current_topic = topic
  showView('event_topic_feed')
  // Draws the known replies first, because loading them again may fail.
  if (topic === open) drawTopic(topic, scroll)
  else {
    showMessageForm('event_topic_feed', id)
    const posts = Object.values(PL.forums).flatMap((forum) => forum.posts)
    draw('#event_topic_title', posts.find((post) => post.id === id)?.title ?? '')
    draw('#event_topic_messages', '')
    draw('#main_topic_message', loadingNotice())
    scrollTo(0, 0)
  }
  const gone: CommunityPost[] = [{ id, type: 'deleted' }]
  const isLatest = becomeLatest('topic')
  const thread = await load(id).catch(({ status }) => (status === 404 ? gone : undefined))
  if (PL.community_current_topic !== topic || !isLatest()) return
  if (thread) {
    topic.thread = thread
    drawTopic(topic, scroll)
  } else if (!topic.thread) {
    const retry = () => {
      // Otherwise no loading notice would show.
      PL.community_current_topic = undefined
      viewEventTopic(id, channel, scroll)
    }
    draw('#main_topic_message', failureNotice(retry))
  }
}

async function load(id: string): Promise<CommunityPost[] | undefined> {
  const isConnected = await PL.initializeStreamChannel()
  const chat = PL.streamChat
  // Any forum's channel can load the replies, because the service finds them by the post's id.
  const [forum] = Object.values(PL.forums)
  if (!isConnected || !chat || !forum) return
  const [{ message }, { messages }] = await Promise.all([
    chat.getMessage(id),
    forum.channel.getReplies(id, { limit: mostReplies }),
  ])
  return [message, ...messages]
}

function drawTopic({ thread }: Topic, scroll?: 'max'): void {
  if (!thread) return
  drawThread(thread)
  if (scroll === 'max' && isViewed('base-community', 'event_topic_feed')) {
    scrollTo(0, document.body.scrollHeight)
  }
}

function drawThread([post, ...replies]: CommunityPost[]): void {
  const isGone = isHidden(post)
  showIf(!isGone, '#event_topic_feed .reply')
  if (isGone) {
    draw('#event_topic_title, #event_topic_messages', '')
    hide('#event_topic_messages')
    return draw(
      '#main_topic_message',
      emptyNotice('messages-square', 'community_message_delete_title'),
    )
  }
  draw('#event_topic_title', post.title ?? '')
  draw(
    '#main_topic_message',
    html`<article class="card post" data-row=${post.id}>
      ${author(post, 'topic_main', post.category ?? '')}
      <p class="written">${post.text ?? ''}</p>
      ${attachments(post)}
      <div class="row"><small>${age(post)}</small>${likes(post)}</div>
    </article>`,
  )
  const shown = replies.filter((reply) => !isHidden(reply))
  draw(
    '#event_topic_messages',
    shown.map(
      (reply) => html`<li class="post" data-row=${reply.id}>
        ${author(reply, 'topic', timeAgo(reply.created_at))}
        <p class="written">${reply.text ?? ''}</p>
        ${attachments(reply)} ${likes(reply)}
      </li>`,
    ),
  )
  showIf(shown.length > 0, '#event_topic_messages')
}

/** Adds the participant's new reply to the open topic and scrolls to it. */
export async function showOwnReply(reply: CommunityPost): Promise<void> {
  const thread = PL.community_current_topic?.thread
  if (thread?.every(({ id }) => id !== reply.id)) thread.push(reply)
  await reopenTopic('max')
}

/** Loads and draws the open topic again. */
export async function reopenTopic(scroll?: 'max'): Promise<void> {
  const topic = PL.community_current_topic
  if (topic) await viewEventTopic(topic.id, topic.channel, scroll)
}
