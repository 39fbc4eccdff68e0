import { openLink } from '../core/links/links'
import { PL } from '../core/pl'
import { type Outcome, tellPlatform } from '../core/server/request'

export type GroupId = number | string | null

/** Opens a link; whoever follows it may join a group, which counts for all that can be earned. */
export async function customHomeBadgeClick(link: string, group_id?: GroupId): Promise<void> {
  const joining = joinGroup(group_id)
  openLink(link)
  if ((await joining) !== 'success') return
  PL.getBadges()
  PL.getRecognitions()
  PL.getCustomCheckList()
}

/** People follow a link and know nothing of groups: none hears whether this worked. */
export const joinGroup = async (group_id?: GroupId): Promise<Outcome | undefined> =>
  group_id ? tellPlatform('addToGroup', { group_id }) : undefined
