import { type Content, fieldValue, find, html } from '../core/drawing'
import { offerChoices, setValue } from '../core/parts/forms'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { text } from '../core/texts/text'
import { type ForumKind, forumNames, offeredForums } from './posts'

/** Fills the form's lists of forums and categories. */
export function offerPostChoices(): void {
  offerForums()
  offer(
    '#new_post_category',
    PL.community_categories.map((category) => html`<option>${category}</option>`),
  )
  reportChoice('#new_post_forum', (kind) => forumNames[kind as ForumKind]?.report ?? '')
  reportChoice('#new_post_category')
}

function reportChoice(field: string, reportOf = (chosen: string) => chosen): void {
  const choice = find<HTMLSelectElement>(field)
  const report = () => PL.gaTrackEvent('community', 'create a post', reportOf(choice?.value ?? ''))
  if (choice) choice.onchange = report
}

/** Fills a list and keeps the chosen entry. */
function offer(field: string, choices: Content[]): void {
  const chosen = fieldValue(field)
  offerChoices(field, choices)
  if (chosen) setValue(field, chosen)
}

/** The order of the list. The forum of all events comes last, so that nobody writes to all of them by mistake. */
const listOrder: ForumKind[] = ['event', 'team', 'company', 'all_events']

function offerForums(): void {
  const offered = listOrder.filter((kind) => PL.forums[kind])
  offer(
    '#new_post_forum',
    offered.map((kind) => html`<option value=${kind}>${text(forumNames[kind].choice)}</option>`),
  )
}

/** Loads the forums if the form opens before them, as it does from links outside the community. */
export async function awaitForums(): Promise<void> {
  if (offeredForums().length > 0) return
  const period = currentPeriod()
  const isConnected = await PL.initializeStreamChannel()
  if (period.aborted) return
  if (isConnected) offerForums()
  else showFailure(awaitForums)
}
