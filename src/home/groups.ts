import { openLink } from '../core/links/links'
import { PL } from '../core/pl'
import { type Outcome, tellPlatform } from '../core/server/request'

export type GroupId = number | string | null

/** Opens a link and adds the participant to a group, which may earn them a badge or recognition. */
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
