import { HttpResponse, http } from 'msw'
import type { DemoRoom } from './settings'
import { perRegistration } from './state'

const channels = perRegistration(() => ({
  facebook: '1',
  twitter: '1',
  email: '1',
  sms: '1',
  linkedin: '1',
  whatsapp: '1',
  snapchat: '1',
}))

const replies = [
  http.get('*/mobiles/:edition/getUserSocialChannels', () =>
    HttpResponse.json({
      success: true,
      user_configured_social_channels: 'true',
      ...channels(),
      enabled_feeds: Object.fromEntries(
        Object.keys(channels()).map((channel) => [`${channel}_enabled`, 'Yes']),
      ),
    }),
  ),
]

export const sharing: DemoRoom = { replies }
