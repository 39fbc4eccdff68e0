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
  /** Null, "null" or empty if there is neither a picture nor a film. */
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

/** Finds a story by its id, since the list may have changed after a control was drawn. */
export const storyOf = (id: number): Story | undefined => PL.stories.find((one) => one.id === id)

/** Whether a text is there: the platform sends "null" for some missing ones. */
export const isGiven = (value: string | null | undefined): value is string =>
  Boolean(value) && value !== 'null'

/** The picture or film of a story. */
export function storyMedium(story: Story, { isInList = false, controls = false } = {}): Content {
  const { image_name, image_url = '', image_alt_text } = story
  if (!isGiven(image_name) || !pictureAddress(image_url)) return nothing
  // A changed picture keeps its address, so it is loaded past the cache, except in lists with many pictures.
  const url = isInList ? image_url : fresh(image_url)
  if (!image_name.endsWith('.mp4')) return picture(url, image_alt_text, 'cover')
  return film(url, { className: 'cover', controls })
}

export const likes = ({ heart_count }: Story): Content => [
  html`<i class="icon-heart"></i>`,
  Number(heart_count) === 1
    ? text('mobile_stories_card_like')
    : text('mobile_stories_card_likes', { '<x>': heart_count || 0 }),
]

/** The heart with the number of likes; a tap likes the story or takes the like back. */
export const likeButton = (story: Story, action: ActionName, id?: string): Content =>
  html`<button
    id=${id ?? nothing}
    class="react"
    aria-pressed=${story.liked != null}
    data-story=${story.id}
    data-action=${action}
    data-args=${JSON.stringify([story.id])}
  >${likes(story)}</button>`
