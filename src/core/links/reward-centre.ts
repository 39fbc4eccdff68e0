import { whileOpen } from '../pages'
import { failureBox } from '../server/connection'
import { address, fetchReply, hasFailed } from '../server/request'
import { openChildBrowser } from './links'

/** Comes in place of the rewards centre's address where the platform makes one for each visit. */
export const rewardCentreOnDemand = 'REWARDSCENTERURL'

export async function openRewardCentre(): Promise<void> {
  const isOpen = whileOpen()
  const url = address('SRRewardsCenterLinkAfterClick')
  const { outcome, reply: link } = await fetchReply<string>(url, { dataType: 'html' })
  if (hasFailed(outcome)) return failureBox()
  if (link && isOpen()) openChildBrowser(link, true)
}
