import { HttpResponse, http } from 'msw'
import type { DemoRoom } from './settings'
import { perRegistration } from './state'

const picture = (name: string) => `https://platform.example/pictures/${name}.svg`
const link = (path: string) => `https://charity.example/${path}`

const avatar = perRegistration(() => ({ customized: false }))

/** The links and replies for the cards of single editions. */
export const campaign: DemoRoom = {
  links: {
    kylop: { view_mosaic: link('mosaic') },
    kylbra: { view_mosaic: link('mosaic'), sponsor_url: link('sponsors') },
    kylmu: { view_mosaic: link('mosaic'), party_auction: link('auction') },
  },
  replies: [
    http.get('*/mobiles/:edition/getAvatarImageUrl', () =>
      HttpResponse.json({ url: picture('kim'), customized: avatar().customized }),
    ),
    http.get('*/mobiles/:edition/getAvatarLink', () => {
      // The demo has no page for dressing the avatar, so opening its link counts as a change.
      avatar().customized = true
      return HttpResponse.json({ url: link('avatar') })
    }),
  ],
}
