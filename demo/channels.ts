import { HttpResponse, http } from 'msw'
import type { DemoRoom } from './settings'
import { ofEachChannel } from './sharing'
import { demo, form, perRegistration } from './state'

/** The participant's social channels: "1" is in use, "0" isn't. Leo is new: all are in use until he chooses some. */
const chosen = perRegistration(() => ({
  hasChosen: demo.person.first_name !== 'Leo',
  channels: ofEachChannel('', () => '1'),
}))

export const channels: DemoRoom = {
  replies: [
    http.get('*/mobiles/:edition/getUserSocialChannels', () =>
      HttpResponse.json({
        success: true,
        user_configured_social_channels: String(chosen().hasChosen),
        ...chosen().channels,
        enabled_feeds: ofEachChannel('_enabled', () => 'Yes'),
      }),
    ),
    http.post('*/mobiles/:edition/setUserSocialChannels', async ({ request }) => {
      Object.assign(chosen(), { hasChosen: true, channels: await form(request) })
      return HttpResponse.json({ success: true })
    }),
  ],
}
