import { openLink } from '../core/links'
import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/request'

/** Opens a link; whoever follows it may join a group, which counts for the badges. */
export function customHomeBadgeClick(link: string, group_id?: number | null): void {
  if (typeof group_id === 'number') customHomeAddToGroup(group_id, () => PL.getBadges())
  openLink(link)
}

export function customHomeAddToGroup(group_id: number, joined?: () => void): void {
  ajaxRequest({
    url: address('addToGroup', { group_id }),
    type: 'POST',
    silent: true,
    success: joined,
  })
}
