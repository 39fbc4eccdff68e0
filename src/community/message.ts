import { appCfg } from '../core/config'
import { type Content, html, nothing } from '../core/drawing'
import { film } from '../core/parts/film'
import { picture, pictureAddress } from '../core/parts/picture'
import { plain, text } from '../core/texts/text'
import { type ChatUser, type CommunityPost, nameOf } from './posts'
import { timeAgo } from './times'

/** Where a message stands: in the list, at the top of its topic, as a reply, in a private chat. */
export type Place = 'main' | 'topic_main' | 'topic' | 'private'

const args = (...values: unknown[]) => JSON.stringify(values)

/** The figure stays where there is no picture, or none that can be loaded. */
const face = (image?: string | null) =>
  html`<i class="icon-user"></i>${hasPicture(image) ? picture(image) : nothing}`

/** Somebody's picture. */
export const portrait = ({ image }: Pick<ChatUser, 'image'>): Content =>
  html`<b class="avatar">${face(image)}</b>`

/** The same, which leads to their profile. */
export const avatar = ({ id, name = '', image }: ChatUser): Content =>
  html`<button class="avatar" type="button" aria-label=${name}
    data-action="viewCommunityProfile" data-args=${args(id)}>${face(image)}</button>`

/** People without a picture of their own come with the same one. */
export const hasPicture = (image?: string | null): image is string =>
  Boolean(image) && image !== appCfg.community_avatar

export function author(post: CommunityPost, place: Place, detail: Content): Content {
  const user = post.user ?? { id: '' }
  return html`<div class="person">
    ${avatar(user)}
    <div>${user.name ?? ''}<small>${detail}</small></div>
    ${
      user.isChannelModerator
        ? nothing
        : html`<button type="button" class="icon-button" data-action="showMessageDialog"
            data-args=${args(post.id, { id: user.id, name: user.name }, place, nameOf(post))}
            aria-label=${plain('community_report_offensive_action_lightbox')}>
            <i class="icon-ellipsis"></i>
          </button>`
    }
  </div>`
}

/** Pictures and films that came with a message. */
export const attachments = ({ attachments = [] }: CommunityPost): Content =>
  attachments.map(({ type, asset_url }) => {
    const address = pictureAddress(asset_url)
    return type === 'video' && address ? film(address) : picture(address)
  })

/** A heart with the number of those who like it; a tap adds one's own. */
export function likes(post: CommunityPost): Content {
  const { id, cid, reaction_counts } = post
  const count = reaction_counts?.love ?? 0
  return html`<button type="button" class="quiet" aria-pressed=${String(count > 0)}
    data-action="reactToTopic" data-args=${args(id, cid, nameOf(post))}>
    <i class="icon-heart"></i>${count}
  </button>`
}

export const age = (post: CommunityPost): Content => html`
  ${timeAgo(post.created_at)}
  ${
    post.parent_id
      ? nothing
      : html` · ${post.reply_count ?? 0} ${text('community_topic_comments_label')}`
  }`
