import { type Content, fieldValue, find, html } from '../core/drawing'
import { offerChoices, setValue } from '../core/parts/forms'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { text } from '../core/texts/text'
import { type ForumKind, forumNames, offeredForums } from './posts'

/** Offers the forums and categories that there are. */
export function offerPostChoices(): void {
  offerForums()
  offer(
    '#new_post_category',
    PL.community_categories.map((category) => html`<option>${category}</option>`),
  )
  reportChoice('#new_post_forum', (kind) => forumNames[kind as ForumKind].report)
  reportChoice('#new_post_category')
}

function reportChoice(field: string, reportOf = (chosen: string) => chosen): void {
  const choice = find<HTMLSelectElement>(field)
  const report = () => PL.gaTrackEvent('community', 'create a post', reportOf(choice?.value ?? ''))
  if (choice) choice.onchange = report
}

/** What was chosen stays so. */
function offer(field: string, choices: Content[]): void {
  const chosen = fieldValue(field)
  offerChoices(field, choices)
  if (chosen) setValue(field, chosen)
}

/** The widest audience comes last: nobody should write to all events in haste. */
const byAudience: ForumKind[] = ['event', 'team', 'company', 'all_events']

function offerForums(): void {
  const offered = byAudience.filter((kind) => PL.forums[kind])
  offer(
    '#new_post_forum',
    offered.map((kind) => html`<option value=${kind}>${text(forumNames[kind].choice)}</option>`),
  )
}

/** Whoever is led straight to the form is there before the forums are known. */
export async function awaitForums(): Promise<void> {
  if (offeredForums().length > 0) return
  const period = currentPeriod()
  const isConnected = await PL.initializeStreamChannel()
  if (period.aborted) return
  if (isConnected) offerForums()
  else failureBox(awaitForums)
}
