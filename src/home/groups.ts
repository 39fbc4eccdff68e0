import { openLink } from '../core/links/links'
import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/server/request'

export type GroupId = number | string | null

/** Opens a link; whoever follows it may join a group, which counts for all that can be earned. */
export function customHomeBadgeClick(link: string, group_id?: GroupId): void {
  if (group_id) customHomeAddToGroup(group_id, reloadEarned)
  openLink(link)
}

function reloadEarned(): void {
  PL.getBadges()
  PL.getRecognitions()
  PL.getCustomCheckList()
}

export function customHomeAddToGroup(group_id: GroupId, joined?: () => void): void {
  ajaxRequest({
    url: address('addToGroup', { group_id }),
    type: 'POST',
    silent: true,
    success: joined,
  })
}
