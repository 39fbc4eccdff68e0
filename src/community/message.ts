import { appCfg } from '../core/config'
import { type Content, html, nothing } from '../core/drawing'
import { film } from '../core/parts/film'
import { picture, pictureAddress } from '../core/parts/picture'
import { plain, text } from '../core/texts/text'
import { type ChatUser, type CommunityPost, filesOf, titleOrText } from './posts'
import { counted, timeAgo } from './times'

/** The place of a message: a post in the list ("main") or opened ("topic_main"), a reply ("topic"), or a chat. */
export type Place = 'main' | 'topic_main' | 'topic' | 'private'

const args = (...values: unknown[]) => JSON.stringify(values)

/** Draws a person's picture or the default one, over an icon that shows if the picture can't be loaded. */
export const face = (image?: string | null): Content =>
  html`<i class="icon-user"></i>${picture(image || appCfg.community_avatar)}`

/** Draws a person's picture in a circle. */
export const portrait = ({ image }: Pick<ChatUser, 'image'>): Content =>
  html`<b class="avatar">${face(image)}</b>`

/** Draws a person's picture as a button that opens their profile. */
export const avatar = ({ id, name = '', image }: ChatUser): Content =>
  html`<button class="avatar" type="button" aria-label=${name}
    data-action="viewCommunityProfile" data-args=${args(id)}>${face(image)}</button>`

/** Draws the author of a message, with a button to report or change it. Messages of moderators have none. */
export function author(post: CommunityPost, place: Place, detail: Content = nothing): Content {
  const user = post.user ?? { id: '' }
  return html`<div class="person">
    ${avatar(user)}
    <div>${user.name ?? ''}<small>${detail}</small></div>
    ${
      user.isChannelModerator
        ? nothing
        : html`<button type="button" class="icon-button" data-action="showMessageDialog"
            data-args=${args(post.id, { id: user.id, name: user.name }, place, titleOrText(post))}
            aria-label="${plain('community_report_offensive_action_lightbox')} ${post.title || (user.name ?? '')}">
            <i class="icon-ellipsis"></i>
          </button>`
    }
  </div>`
}

/** Draws the pictures and films of a message. */
export const attachments = (post: CommunityPost): Content[] =>
  filesOf(post).map(({ type, asset_url }) => {
    const address = pictureAddress(asset_url)
    return type === 'video' && address ? film(address) : picture(address)
  })

/** Draws the "like" button with the number of likes. */
export function likes(post: CommunityPost): Content {
  const { id, cid, reaction_counts } = post
  const count = reaction_counts?.love ?? 0
  return html`<button type="button" class=${count > 0 ? 'quiet liked' : 'quiet'}
    data-action="reactToTopic" data-args=${args(id, cid, titleOrText(post))}>
    <i class="icon-heart"></i><span class="visually-hidden">${text('community_like')} </span>${count}
  </button>`
}

/** Draws the button that loads older posts, or older messages of a private chat. */
export const moreButton = (action: 'loadOlderPosts' | 'loadOlderMessages'): Content =>
  html`<button class="btn ghost" data-action=${action}>
    ${text('community_posts_load_more_label')}
  </button>`

/** Draws how long ago a message was written, and for a post also the number of its comments. */
export const age = ({ created_at, parent_id, reply_count }: CommunityPost): Content => html`
  ${timeAgo(created_at)}
  ${parent_id ? nothing : html` · ${counted(reply_count ?? 0, 'community_topic_comments_label')}`}`
