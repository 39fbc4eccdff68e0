import { openLink } from '../core/links/links'
import { PL } from '../core/pl'
import { type Outcome, tellPlatform } from '../core/server/request'

export type GroupId = number | string | null

/**
 * Opens the link of a badge, sponsor or checklist item, and adds the participant to its group at the platform, if
 * it has one. That may earn them a badge or recognition, so these load again.
 */
export async function customHomeBadgeClick(link: string, group_id?: GroupId): Promise<void> {
  const joining = joinGroup(group_id)
  openLink(link)
  if ((await joining) !== 'success') return
  PL.getBadges()
  PL.getRecognitions()
  PL.getCustomCheckList()
}

/** Joins a group in the background. A failure isn't shown, because people have only tapped a link. */
export const joinGroup = async (group_id?: GroupId): Promise<Outcome | undefined> =>
  group_id ? tellPlatform('addToGroup', { group_id }) : undefined
