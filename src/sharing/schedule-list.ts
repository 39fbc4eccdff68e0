import { all, type Content, draw, drawEach, find, html } from '../core/drawing'
import { emptyNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { cleaned } from '../core/texts/outside-markup'
import { text, textOf } from '../core/texts/text'

/** A scheduled post and its feed. Flags that aren't set are 0, empty or missing. */
export type ScheduledChoice = {
  ScheduleChoice: {
    id: number | string
    /** "pingback" for a post about a new donation. */
    type: string
    /** Whether the post's date is still ahead. */
    active?: unknown
    checked?: unknown
    caption: string
    feed_name?: string
    ga_action?: string
  }
  Feed?: { active?: unknown; description: string } | null
}

export const list = '.schedule__list'
const selectAll = '#mobile_scheduled_posts_select_all'

/** Draws the posts to choose from, with those about new donations first. */
export function drawPosts(choices: ScheduledChoice[]): void {
  const offered = choices.filter(
    ({ ScheduleChoice, Feed }) => ScheduleChoice?.active && Feed?.active,
  )
  const isAboutDonation = ({ ScheduleChoice }: ScheduledChoice) =>
    ScheduleChoice.type === 'pingback'
  const posts = [
    ...offered.filter(isAboutDonation),
    ...offered.filter((choice) => !isAboutDonation(choice)),
  ]
  draw(
    list,
    posts.length > 0
      ? html`<div class="rows" @change=${markChanged}>${drawEach(posts, drawPost)}</div>`
      : emptyNotice('calendar', 'mobile_send_messages_none'),
  )
  offerToSelect('all')
}

function drawPost({ ScheduleChoice: post, Feed }: ScheduledChoice): Content {
  const report = ({ currentTarget }: Event) => {
    if (!(currentTarget as HTMLInputElement).checked) return
    PL.gaTrackEvent('mobile send messages', 'schedule', `message-${textOf(post.caption)}`)
  }
  return html`<label class="check schedule__item">
    <input type="checkbox" id="scId${post.id}" name="scOptions[]" value=${post.id}
      ?checked=${Number(post.checked) === 1} @change=${report} />
    <span>${cleaned(post.caption)}<small>${cleaned(Feed?.description)}</small></span>
  </label>`
}

/** Whether posts show: they have loaded, and there are some. */
export const hasPosts = (): boolean => find(`${list} .rows`) !== undefined

const form = '.schedule__form'

export function markChanged(): void {
  const element = find(form)
  if (element) element.dataset.entry ??= 'begun'
}

export const isChanged = (): boolean => find(`${form}[data-entry]`) !== undefined

/** The ids of the ticked posts. */
export const tickedPosts = (): string[] =>
  all(`${list} input:checked`).map((checkbox) => (checkbox as HTMLInputElement).value)

/** Makes the control beside "Save" select all posts, or none. */
function offerToSelect(next: 'all' | 'none'): void {
  const label = next === 'all' ? 'select_all' : 'deselect_all'
  find(selectAll)?.setAttribute('data-next', next)
  draw(selectAll, text(`mobile_scheduled_posts_${label}`))
}

export function selectAllPosts(): void {
  const isSelecting = find(selectAll)?.dataset.next !== 'none'
  for (const checkbox of all(`${list} input`)) (checkbox as HTMLInputElement).checked = isSelecting
  markChanged()
  offerToSelect(isSelecting ? 'none' : 'all')
  const action = isSelecting ? 'select all' : 'deselect all'
  PL.gaTrackEvent('mobile send messages', 'schedule', action)
}
