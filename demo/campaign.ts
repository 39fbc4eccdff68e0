import { HttpResponse, http } from 'msw'
import type { DemoRoom } from './settings'
import { perRegistration } from './state'

const picture = (name: string) => `https://platform.example/pictures/${name}.svg`
const link = (path: string) => `https://charity.example/${path}`

const coloring = {
  coloring_picture: picture('give'),
  coloring_sheet: link('coloring/rocket.pdf'),
  coloring_audio: link('coloring/rocket.mp3'),
}
const mosaic = { mosaic_picture: picture('school'), view_mosaic: link('mosaic') }

const avatar = perRegistration(() => ({ customized: false }))

/** What the editions' own cards show and open. */
export const campaign: DemoRoom = {
  links: {
    kylop: {
      ...coloring,
      ...mosaic,
      virtual_world_picture: picture('ride'),
      personal_graphic_picture: picture('course'),
      personal_graphic: link('graphic'),
    },
    kylbra: {
      ...mosaic,
      start_line_picture: picture('walk'),
      finish_line: link('finish'),
      participant_map_picture: picture('course'),
      participant_map: link('map'),
      sponsor_url: link('sponsors'),
    },
    nuv: { digital_luminary_picture: picture('give'), digital_luminary: link('luminary') },
    kylmu: {
      ...coloring,
      ...mosaic,
      auction_picture: picture('give'),
      party_auction: link('auction'),
      art_show_picture: picture('ride'),
      campus_picture: picture('course'),
      campus_tour: 'https://storage.example/campus.mp4',
      mission_videos_picture: picture('walk'),
    },
  },
  replies: [
    http.get('*/mobiles/:edition/getAvatarImageUrl', () =>
      HttpResponse.json({ url: picture('kim'), customized: avatar().customized }),
    ),
    http.get('*/mobiles/:edition/getAvatarLink', () => {
      avatar().customized = true
      return HttpResponse.json({ url: link('avatar') })
    }),
  ],
}
