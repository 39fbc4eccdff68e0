import { appCfg } from '../config'
import { whileOpen } from '../pages'
import { PL } from '../pl'
import { failureBox } from '../server/connection'
import { address, ajaxRequest } from '../server/request'
import { openLink, openUrl } from './links'

const openHelp = (name: string) => (): void => PL.openChildBrowser(appCfg.urls[name] ?? '', true)

export const viewVirtualMosaic = openHelp('view_mosaic')
export const viewPartyAuctionInfo = openHelp('party_auction')
export const howDoesArcadeWork = openHelp('ar_scan_help')

export function motionTrackingDetailsArHelp(): void {
  openUrl(appCfg.urls.ar_map_help ?? '', false, true)
}

export function openColoringSheet(pdf: string): void {
  openLink(pdf)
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
    success: (link) => isOpen() && PL.openChildBrowser(link, true),
    error: () => failureBox(),
  })
}
