import { showIf } from '../core/drawing'
import { isOn } from '../core/edition/settings'
import { openUrl } from '../core/links/links'
import { openRewardCentre, rewardCentreOnDemand } from '../core/links/reward-centre'
import { whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { address, fetchReply } from '../core/server/request'

export const hasRewardCentre = (): boolean => isOn(PL.sunrove_reward_center_link_info)

/** The running request for the address, for which a tap on the row waits. */
let search: Promise<void> | undefined

/** Loads the address of the reward centre, and shows its row in My Account. */
export function findRewardCentre(): void {
  search = hasRewardCentre() ? askForAddress() : undefined
}

async function askForAddress(): Promise<void> {
  const url = address('SRRewardsCenterLink')
  const options = { dataType: 'html', silent: true, onlyLatest: 'reward centre' } as const
  const { outcome, reply: link } = await fetchReply<string>(url, options)
  if (outcome === 'dropped') return
  PL.rewardsCenterUrl = link?.trim() ?? ''
  showIf(PL.rewardsCenterUrl !== '', '#my_account_reward_center_row')
}

export async function visitRewardCentre(): Promise<void> {
  const isOpen = whileOpen()
  await search
  if (!isOpen()) return
  // The platform sends this word instead of an address if each visit gets an address of its own.
  if (PL.rewardsCenterUrl === rewardCentreOnDemand) await openRewardCentre()
  else if (PL.rewardsCenterUrl) await openUrl(PL.rewardsCenterUrl)
}
