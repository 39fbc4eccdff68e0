import { whileOpen } from '../pages'
import { failureBox } from '../server/connection'
import { address, ajaxRequest } from '../server/request'
import { openChildBrowser } from './links'

/** Comes in place of the rewards centre's address where the platform makes one for each visit. */
export const rewardCentreOnDemand = 'REWARDSCENTERURL'

export function openRewardCentre(): Promise<unknown> {
  const isOpen = whileOpen()
  return ajaxRequest<string>({
    url: address('SRRewardsCenterLinkAfterClick'),
    type: 'GET',
    dataType: 'html',
    success: (link) => isOpen() && openChildBrowser(link, true),
    error: () => failureBox(),
  })
}
