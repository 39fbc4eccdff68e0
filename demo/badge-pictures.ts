import { HttpResponse, http } from 'msw'
import film from '../apps/kylmu/videos/mission.mp4'
import give from './pictures/give.svg?raw'

const icons = import.meta.glob<string>(
  '../node_modules/lucide-static/icons/{award,bike,crown,dog,flag,flame,footprints,gift,heart,heart-handshake,medal,mountain,send,star,sunrise,trophy,users,waves}.svg',
  { query: '?raw', import: 'default', eager: true },
)

/** A drawing, which takes the edition's colours, or a picture, which has its own. */
export const badgeUrl = (name: string, kind: 'svg' | 'png' = 'svg') =>
  `https://platform.example/badges/${name}.${kind}`

export const pictureReplies = [
  http.get('https://platform.example/badges/:file', ({ params }) => {
    const [name, kind] = String(params.file).split('.')
    const icon = icons[`../node_modules/lucide-static/icons/${name}.svg`]
    const picture = kind === 'png' ? icon?.replace('currentColor', '#0b5c7a') : icon
    return HttpResponse.text(picture, { headers: { 'content-type': 'image/svg+xml' } })
  }),
  http.get('https://storage.example/fy22/*', () =>
    HttpResponse.text(give, { headers: { 'content-type': 'image/svg+xml' } }),
  ),
  http.get('https://storage.example/*.mp4', async () => {
    const body = await (await fetch(film)).blob()
    return new HttpResponse(body, { headers: { 'content-type': 'video/mp4' } })
  }),
  http.get('https://storage.example/*', () =>
    HttpResponse.text(icons['../node_modules/lucide-static/icons/heart-handshake.svg'], {
      headers: { 'content-type': 'image/svg+xml' },
    }),
  ),
]
