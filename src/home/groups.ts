import { openLink } from '../core/links/links'
import { PL } from '../core/pl'
import { address } from '../core/server/request'
import { save, toPlatform } from '../core/server/save'

export type GroupId = number | string | null

/** Opens a link; whoever follows it may join a group, which counts for all that can be earned. */
export async function customHomeBadgeClick(
  name: string,
  link: string,
  group_id?: GroupId,
): Promise<void> {
  const joining = joinGroup(name, group_id)
  openLink(link)
  if (!(await joining)) return
  PL.getBadges()
  PL.getRecognitions()
  PL.getCustomCheckList()
}

/** Answers whether they have joined one; `name` says what they did for it. */
export async function joinGroup(name: string, group_id?: GroupId): Promise<boolean> {
  if (!group_id) return false
  const send = toPlatform(address('addToGroup', { group_id }))
  return (await save({ name, send })).isTaken
}
