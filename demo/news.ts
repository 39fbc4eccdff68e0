import { HttpResponse, http } from 'msw'
import { app } from '../apps/halden/app'
import { inLanguageOf, type Words } from './language'
import type { DemoRoom } from './settings'
import { demo } from './state'

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000)

type Post = { hours: number; picture?: string; content: Words }
type News = { facebook?: Post[]; twitter?: { hours: number; text: Words }[] }

/** News of the Harbour Walk, the Lighthouse Run and the Valley Ride, by the events' ids. */
const news: Record<string, News> = {
  '2701': {
    facebook: [
      {
        hours: 26,
        picture: 'walk.svg',
        content: {
          en: 'The route is here! Ten kilometres along the water, past the lighthouse and back to the old fish market, with music at every corner.',
          fr: 'Le parcours est là ! Dix kilomètres au bord de l’eau, en passant par le phare, jusqu’à l’ancien marché aux poissons, en musique.',
        },
      },
      {
        hours: 170,
        content: {
          en: 'Volunteers wanted: help us hand out water at <b>kilometre five</b>.',
          fr: 'Nous cherchons des bénévoles pour distribuer de l’eau au <b>cinquième kilomètre</b>.',
        },
      },
      {
        hours: 430,
        picture: 'give.svg',
        content: {
          en: 'Thank you! Together you have raised $100,000 already.',
          fr: 'Merci ! Ensemble, vous avez déjà récolté 100\u00a0000\u00a0$.',
        },
      },
    ],
    twitter: [
      {
        hours: 2,
        text: {
          en: 'Registration for teams &amp; friends closes on Friday: https://walk.charity.example/teams.',
          fr: 'Les équipes &amp; les amis s’inscrivent jusqu’à vendredi : https://walk.charity.example/teams.',
        },
      },
      {
        hours: 2000,
        text: { en: 'See you at the harbour!', fr: 'Rendez-vous au port !' },
      },
    ],
  },
  '2702': {
    facebook: [{ hours: 1, content: { en: 'Today is the day!', fr: 'C’est aujourd’hui !' } }],
  },
  '3301': { twitter: [{ hours: 400, text: { en: 'What a ride! Thank you all.' } }] },
}

const getNews = http.get('*/mobiles/:edition/getRssFeed', ({ params }) => {
  const { facebook, twitter } = news[demo.event.id] ?? {}
  return HttpResponse.json({
    facebook: facebook?.map(({ hours, picture, content }, at) => ({
      picture: picture ? `https://platform.example/pictures/small/${picture}` : null,
      full_picture: picture && `https://platform.example/pictures/${picture}`,
      published: hoursAgo(hours).toISOString().replace('Z', '+0000'),
      content: inLanguageOf(params.edition, content),
      alternate: `https://www.facebook.com/harbourwalk/posts/${at}`,
    })),
    twitter: twitter?.map(({ hours, text }) => ({
      created_at: hoursAgo(hours).toUTCString(),
      text: inLanguageOf(params.edition, text),
    })),
  })
})

const pictures = import.meta.glob<string>('./pictures/*.svg', {
  query: '?raw',
  import: 'default',
  eager: true,
})

/** Does what the script of the gallery's service does: fills the element that waits for the posts. */
function drawWall(posts: string[]): void {
  const wall = document.querySelector<HTMLElement>('.tintup')
  if (!wall) return
  Object.assign(wall.style, { columns: '150px', gap: '4px' })
  wall.innerHTML = posts.map((post) => `<img src="${post}" alt="" width="100%">`).join('')
}

const posts = Object.values(pictures).map((svg) => `data:image/svg+xml,${encodeURIComponent(svg)}`)
const wallScript = `addEventListener('load', () => (${drawWall})(${JSON.stringify(posts)}))`
// The gallery is an iframe, whose requests the demo can't answer, so its script is a data URL.
Object.assign(app.media?.all ?? {}, {
  tintup_script: `data:text/javascript,${encodeURIComponent(wallScript)}`,
})

export const newsAndGallery: DemoRoom = {
  replies: [getNews],
  settings: {
    halden: {
      social_gallery_enabled: 'true',
      social_gallery_type: 'tintup',
      social_gallery_data_id: 'harbour-walk',
      social_gallery_personalization_id: '1',
      social_gallery_hashtag: '#HarbourWalk',
    },
  },
}
