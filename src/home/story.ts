import { type Content, html, nothing } from '../core/drawing'
import { film } from '../core/parts/film'
import { picture, pictureAddress } from '../core/parts/picture'
import { type ActionName, PL } from '../core/pl'
import { fresh } from '../core/server/request'
import { text } from '../core/texts/text'

export type Story = {
  id: number
  title: string
  content: string
  content_preview: string
  category_name: string
  /** Null, the text "null" or empty where there is neither a picture nor a film. */
  image_name?: string | null
  image_url?: string
  image_alt_text?: string | null
  heart_count?: number | string | null
  /** Null until the participant has liked the story. */
  liked?: unknown
  button_name?: string | null
  start_date?: string | null
  end_date?: string | null
}

/** The list may have come anew since a control was drawn: each names its story, never a place in it. */
export const storyOf = (id: number): Story | undefined => PL.stories.find((one) => one.id === id)

/** The platform sends "null" for some texts that are missing. */
export const given = (value: string | null | undefined): value is string =>
  Boolean(value) && value !== 'null'

/** Its picture, or its film with the first frame in sight. */
export function storyMedium(story: Story, { isInList = false, controls = false } = {}): Content {
  const { image_name, image_url = '', image_alt_text } = story
  if (!given(image_name) || !pictureAddress(image_url)) return nothing
  // Stories change their pictures under the same address, but a list would load all of them each time.
  const url = isInList ? image_url : fresh(image_url)
  if (!image_name.endsWith('.mp4')) return picture(url, image_alt_text, 'cover')
  return film(url, { name: 'cover', controls })
}

export const likes = ({ heart_count }: Story): Content => [
  html`<i class="icon-heart"></i>`,
  Number(heart_count) === 1
    ? text('mobile_stories_card_like')
    : text('mobile_stories_card_likes', { '<x>': heart_count || 0 }),
]

/** The heart with the number of likes; a tap runs the action, which likes or takes the like back. */
export const likeButton = (story: Story, action: ActionName, id?: string): Content =>
  html`<button
    id=${id ?? nothing}
    class="react"
    aria-pressed=${story.liked != null}
    data-story=${story.id}
    data-action=${action}
    data-args=${JSON.stringify([story.id])}
  >${likes(story)}</button>`
