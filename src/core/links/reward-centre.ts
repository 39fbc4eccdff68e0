import { whileOpen } from '../pages'
import { showFailure } from '../server/connection'
import { address, fetchReply, hasFailed } from '../server/request'
import { openInBrowser } from './links'

/** The platform sends this instead of an address if the reward centre has a new one for each visit. */
export const rewardCentreOnDemand = 'REWARDSCENTERURL'

export async function openRewardCentre(): Promise<void> {
  const isOpen = whileOpen()
  const url = address('SRRewardsCenterLinkAfterClick')
  const { outcome, reply: link } = await fetchReply<string>(url, { dataType: 'html' })
  if (hasFailed(outcome)) return showFailure()
  if (link && isOpen()) openInBrowser(link)
}
