import { tellPlatform } from '../core/server/request'

/** Tells the platform which kind of message was shared. */
export function trackingMessages(message_type: string): void {
  tellPlatform('sendSocialMessage', { message_type })
}
