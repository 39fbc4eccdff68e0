import { appCfg } from '../config'
import { whileOpen } from '../pages'
import { PL } from '../pl'
import { failureBox } from '../server/connection'
import { address, ajaxRequest } from '../server/request'
import { openChildBrowser, openLink, openUrl } from './links'

export const howDoesArcadeWork = (): void => openChildBrowser(appCfg.urls.ar_scan_help ?? '', true)

export function motionTrackingDetailsArHelp(): void {
  openUrl(appCfg.urls.ar_map_help ?? '', false, true)
}

export function openLinkedInCustomURL(): void {
  openLink(PL.linkedInCustomURL)
}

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
