import { appCfg } from './config'
import { openLink, openUrl } from './links'
import { PL } from './pl'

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
