import { openLink } from '../core/links/links'
import { whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { fetchOrTell } from '../core/server/fetch-or-tell'
import { address, tellPlatform } from '../core/server/request'

/** Tells the platform which kind of message was shared. */
export function trackingMessages(message_type: string): void {
  tellPlatform('sendSocialMessage', { message_type })
}

/** Opens the web site on which students make cards for their donors. */
export async function showEcard(): Promise<void> {
  PL.gaTrackEvent('mobile send messages', 'click', 'ecard tab')
  const isOpen = whileOpen()
  const link = await fetchOrTell(address('ZEVECardLink'))
  if (link && isOpen()) openLink(String(link))
}
