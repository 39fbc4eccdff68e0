import { PL } from '../core/pl'
import { becomeLatest } from '../core/server/request'
import { type CommunityPost, type Forum, type ForumKind, forumNames, offeredForums } from './posts'

const pageSize = 20
/** The most messages that the chat service returns for one request. */
export const largestPage = 300

/**
 * Loads the newest posts of all forums, as many as each has already. A forum without an answer keeps its
 * posts. Returns whether any forum has answered.
 */
export async function getChannelMessages(): Promise<boolean> {
  const isLatest = becomeLatest('posts')
  let isOutdated = false
  const loads = offeredForums().map(async (kind) => {
    const forum = PL.forums[kind] as Forum
    const held = forum.posts
    const loaded = await newest(forum).catch(() => undefined)
    // The posts were changed during the request: the answer may lack that change, so they are loaded again.
    if (forum.posts !== held) isOutdated = true
    else if (loaded && isLatest()) Object.assign(forum, loaded)
    return loaded !== undefined
  })
  const isLoaded = (await Promise.all(loads)).includes(true)
  return isLoaded && isOutdated && isLatest() ? getChannelMessages() : isLoaded
}

async function newest({ channel, posts: held }: Forum): Promise<Omit<Forum, 'channel'>> {
  const wanted = Math.max(held.length, pageSize)
  let posts: CommunityPost[] = []
  while (posts.length < wanted) {
    const limit = Math.min(wanted - posts.length, largestPage)
    const { messages } = await channel.query({ messages: { limit, id_lt: posts[0]?.id } })
    posts = [...messages, ...posts]
    if (messages.length < limit) return { posts, hasMore: false }
  }
  return { posts, hasMore: true }
}

const shownForums = (): Forum[] =>
  (Object.keys(forumNames) as ForumKind[])
    .filter((kind) => ['all', kind].includes(PL.showCommunityType))
    .flatMap((kind) => PL.forums[kind] ?? [])

export const hasOlderPosts = (): boolean => shownForums().some(({ hasMore }) => hasMore)

/** Loads older posts of the shown forums; returns false if one of them doesn't answer. */
export async function getAdditionalMessages(): Promise<boolean> {
  const loads = shownForums()
    .filter(({ hasMore }) => hasMore)
    .map(async (forum) => {
      const oldest = forum.posts[0]?.id
      const messages = { limit: pageSize, id_lt: oldest }
      const older = await forum.channel.query({ messages }).catch(() => undefined)
      if (!older) return false
      // A second request for the same posts was faster.
      if (oldest !== forum.posts[0]?.id) return true
      forum.hasMore = older.messages.length === pageSize
      forum.posts = [...older.messages, ...forum.posts]
      return true
    })
  return !(await Promise.all(loads)).includes(false)
}

const time = ({ created_at = '' }: CommunityPost) => new Date(created_at).getTime()

/** Returns the posts of the shown forums, newest first. */
export const shownPosts = (): CommunityPost[] =>
  shownForums()
    .flatMap(({ posts }) => posts)
    .sort((one, other) => time(other) - time(one))

/** Adds a new post to its forum, or counts a new reply at its post. */
export function takeNewPost(message: CommunityPost, kind: ForumKind): void {
  const forum = PL.forums[kind]
  if (!forum) return
  const post = forum.posts.find(({ id }) => id === (message.parent_id ?? message.id))
  const isReply = Boolean(message.parent_id)
  if (post && isReply) keepPost({ ...post, reply_count: (post.reply_count ?? 0) + 1 })
  if (!post && !isReply) forum.posts = [...forum.posts, message]
}

/** Updates a post or reply in the forums and in the open topic. */
export function keepPost(changed: CommunityPost): void {
  const keepIn = (posts: CommunityPost[]) =>
    posts.map((post) => (post.id === changed.id ? { ...post, ...changed } : post))
  for (const forum of Object.values(PL.forums)) forum.posts = keepIn(forum.posts)
  const topic = PL.community_current_topic
  if (topic?.thread) topic.thread = keepIn(topic.thread)
}
