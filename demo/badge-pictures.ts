import { HttpResponse, http } from 'msw'
import film from '../apps/kylmu/videos/mission.mp4'
import give from './pictures/give.svg?raw'
import somebody from './pictures/somebody.svg?raw'

const icons = import.meta.glob<string>(
  '../node_modules/lucide-static/icons/{award,bike,crown,dog,flag,flame,footprints,gift,heart,heart-handshake,medal,mountain,send,star,sunrise,trophy,users,waves}.svg',
  { query: '?raw', import: 'default', eager: true },
)

/** The address of a badge's icon, which has the edition's colours as "svg", and its own background as "png". */
export const badgeUrl = (name: string, kind: 'svg' | 'png' = 'svg') =>
  `https://platform.example/badges/${name}.${kind}`

/** Stands in for a PNG: the same SVG on a background of its own. */
const onGround = (icon: string) => `
  <svg xmlns="http://www.w3.org/2000/svg" viewBox="-6 -6 36 36" color="#fff">
    <rect x="-6" y="-6" width="36" height="36" fill="#0b5c7a"/>${icon}
  </svg>`

export const pictureReplies = [
  http.get('https://platform.example/badges/:file', ({ params }) => {
    const [name, kind] = String(params.file).split('.')
    const icon = icons[`../node_modules/lucide-static/icons/${name}.svg`]
    return HttpResponse.text(kind === 'png' ? onGround(icon) : icon, {
      headers: { 'content-type': 'image/svg+xml' },
    })
  }),
  // The picture of the dialog that proposes the next challenge
  http.get('https://storage.example/fy22/*', () =>
    HttpResponse.text(give, { headers: { 'content-type': 'image/svg+xml' } }),
  ),
  http.get('https://storage.example/avatar.png', () =>
    HttpResponse.text(somebody, { headers: { 'content-type': 'image/svg+xml' } }),
  ),
  http.get('https://storage.example/*.mp4', async () => {
    const body = await (await fetch(film)).blob()
    return new HttpResponse(body, { headers: { 'content-type': 'video/mp4' } })
  }),
  // All other pictures
  http.get('https://storage.example/*', () =>
    HttpResponse.text(icons['../node_modules/lucide-static/icons/heart-handshake.svg'], {
      headers: { 'content-type': 'image/svg+xml' },
    }),
  ),
]
