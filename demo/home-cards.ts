/*
 * Answers the requests behind the cards of the home page, choosing the content by the session's
 * event and the language by the edition in the address. Stories have state, as a like changes
 * their count of hearts; the other replies are worked out afresh from constants and the current
 * event. An event without content of its own gets an empty list, which lets the demo show pages
 * with and without a card.
 */
import { HttpResponse, http } from 'msw'
import { daysAgo, today } from './dates'
import { inLanguageOf, type Words } from './language'
import type { DemoRoom } from './settings'
import { demo, perRegistration } from './state'

// The ids of events in `events.ts`
const harbourWalk = '2701'
/**
 * Its date is `today`, so its story appears together with the message for the day of the event.
 */
const lighthouseRun = '2702'
const valleyRide = '3301'
/**
 * One of Kim's events, which gives her account a page with sponsors too.
 */
const millionSteps = '4113'

/**
 * The base for the pictures of stories, sponsors and recognitions; file names are appended after a
 * slash.
 */
const pictures = 'https://platform.example/pictures'

/**
 * The texts are kept in all their languages here and turned into one when a reply is made, so the
 * same story serves English and French editions.
 */
type DemoStory = {
  title: Words
  preview: Words
  content: Words
  category: Words
  picture?: string
  /**
   * Includes the participant's own like where the story starts as liked.
   */
  hearts: number
  /** How many days ago the story ended. */
  ended?: number
}

/**
 * Keyed by event id. Events that aren't listed have no stories.
 */
const storiesOf: Record<string, DemoStory[]> = {
  [harbourWalk]: [
    {
      title: { en: 'Why Marcus walks every May', fr: 'Pourquoi Marcus marche chaque mois de mai' },
      preview: {
        en: 'Ten years ago the clinic on Pier Street gave him his life back. Now he walks for it.',
        fr: 'Il y a dix ans, la clinique de la rue du Quai lui a rendu la vie. Il marche pour elle.',
      },
      content: {
        en: '<p>Marcus was 34 when his heart stopped on the ferry. Two nurses were on board.</p><p>“I owe them every morning,” he says. <b>This year he walks with his daughter.</b></p>',
        fr: '<p>Marcus avait 34 ans quand son cœur s’est arrêté sur le traversier. Deux infirmières étaient à bord.</p><p>« Je leur dois chaque matin », dit-il. <b>Cette année, il marche avec sa fille.</b></p>',
      },
      category: { en: 'Walkers', fr: 'Marcheurs' },
      picture: 'walk.svg',
      hearts: 24,
    },
    {
      title: { en: 'What your dollars did', fr: 'Ce que vos dons ont permis' },
      preview: {
        en: 'Two new treatment rooms, and a night nurse for every ward.',
        fr: 'Deux nouvelles salles de soins et une infirmière de nuit dans chaque service.',
      },
      content: {
        en: '<p>Last year 1,240 people walked. Thanks to them nobody waits longer than a week.</p>',
        fr: '<p>L’an dernier, 1 240 personnes ont marché. Grâce à elles, personne n’attend plus d’une semaine.</p>',
      },
      category: { en: 'Thank you', fr: 'Merci' },
      hearts: 1,
    },
    {
      title: { en: 'Last year’s finish', fr: 'L’arrivée de l’an dernier' },
      preview: { en: 'It rained.', fr: 'Il a plu.' },
      content: { en: '<p>It rained.</p>', fr: '<p>Il a plu.</p>' },
      category: { en: 'News', fr: 'Nouvelles' },
      hearts: 3,
      ended: 10,
    },
  ],
  [lighthouseRun]: [
    {
      title: { en: 'Who keeps the light on', fr: 'Qui garde la lumière allumée' },
      preview: {
        en: 'Nora has climbed the 112 steps every evening for thirty years. Tonight she starts the run.',
        fr: 'Nora monte les 112 marches chaque soir depuis trente ans. Ce soir, elle donne le départ.',
      },
      content: {
        en: '<p>“From up there you see every runner,” says Nora. “I count them home.”</p>',
        fr: '<p>« De là-haut, on voit tous les coureurs », dit Nora. « Je les compte à l’arrivée. »</p>',
      },
      category: { en: 'Volunteers', fr: 'Bénévoles' },
      picture: 'walk.svg',
      hearts: 8,
    },
  ],
}

/**
 * Copies each story, so that likes change the copy and not the texts above. Ids count from 1 in
 * the order of the list, and the first story starts as liked: in the Harbour Walk that is the one
 * with 24 hearts, which drops to 23 when the like is taken back.
 */
const stories = perRegistration(() =>
  (storiesOf[demo.event.id] ?? []).map((story, at) => ({
    ...story,
    id: at + 1,
    isLiked: at === 0,
  })),
)

/**
 * Fills in what the back end sends for a plain sponsor. `fields` is spread last, so that its
 * values replace the defaults; Seabright thus becomes `presenting` while Corvane stays `event`.
 */
const sponsor = (name: string, file: string, fields: object = {}) => ({
  name,
  active: '1',
  deleted_at: null,
  sponsor_type: 'event',
  event_esid: null,
  url: null,
  size: null,
  image_url: `${pictures}/sponsor-${file}.svg`,
  image_alt_text: name,
  lightbox_details: '0',
  button_group_id: null,
  ...fields,
})

/**
 * Builds the same five sponsors for whatever event is open. Two of them carry the id of the
 * Harbour Walk in `event_esid`, and they are sent for the Million Steps Walk as well, since
 * nothing is filtered here.
 */
const sponsors = (edition: unknown) => [
  sponsor('Seabright', 'seabright', {
    sponsor_type: 'presenting',
    size: 'large',
    url: 'https://seabright.example',
    lightbox_details: '1',
    header: inLanguageOf(edition, {
      en: 'Seabright doubles your first gift',
      fr: 'Seabright double votre premier don',
    }),
    body: inLanguageOf(edition, {
      en: '<p>The first $20 of every new donor are matched until the day of the walk.</p>',
      fr: '<p>Les 20 premiers dollars de chaque nouveau donateur sont doublés.</p>',
    }),
    lightbox_image_name: 'give.svg',
    lightbox_image_url: `${pictures}/give.svg`,
    lightbox_image_alt_text: '',
    button_text: inLanguageOf(edition, { en: 'Visit our booth', fr: 'Visiter notre kiosque' }),
    button_url: 'SPONSORBOOTH',
    sponsor_booth_html: inLanguageOf(edition, {
      en: '<p>Meet us at the pier: hot soup for all walkers.</p>',
      fr: '<p>Retrouvez-nous au quai : soupe chaude pour tous.</p>',
    }),
  }),
  sponsor('Corvane', 'corvane'),
  sponsor('Millrow Foods', 'millrow'),
  sponsor('Pier Nine Coffee', 'pier', { event_esid: harbourWalk }),
  sponsor('Quay Cycles', 'quay', { event_esid: harbourWalk }),
]

const replies = [
  http.get('*/mobiles/:edition/getStories', ({ params }) => {
    // Binds the edition of this request, so that the fields below need to name their words only.
    const say = (words: Words) => inLanguageOf(params.edition, words)
    // Absent values take different forms here. A story without a picture has null as `image_name`,
    // while its `image_url` is undefined and so drops out of the JSON; a like that isn't given is
    // null and not 0. A story that ended 10 days ago is still sent, with that day as `end_date`,
    // and one without an end has an empty text.
    return HttpResponse.json({
      status: 'success',
      data: stories().map((story) => ({
        id: story.id,
        title: say(story.title),
        content_preview: say(story.preview),
        content: say(story.content),
        category_name: say(story.category),
        image_name: story.picture ?? null,
        image_url: story.picture && `${pictures}/${story.picture}`,
        image_alt_text: '',
        heart_count: story.hearts,
        liked: story.isLiked ? 1 : null,
        button_name: null,
        start_date: '',
        end_date: story.ended ? daysAgo(story.ended) : '',
      })),
    })
  }),
  http.post('*/mobiles/:edition/likeUnlikeStory', ({ request }) => {
    const asked = new URL(request.url).searchParams
    // Ids are numbers here and text in the address, hence the conversion. A missing `story_id` is
    // null, matches no story and leads to the failed reply.
    const story = stories().find(({ id }) => String(id) === asked.get('story_id'))
    if (!story) return HttpResponse.json({ status: 'failed' })
    const isLiked = asked.get('like') === 'true'
    // Counts only a real change, so a like that is sent twice adds one heart. This must come
    // before the new state is stored, as the comparison needs the old one. Liking the second story
    // takes it from 1 to 2, and a further like leaves it there.
    if (isLiked !== story.isLiked) story.hearts += isLiked ? 1 : -1
    story.isLiked = isLiked
    return HttpResponse.json({ status: 'success', count: story.hearts })
  }),
  http.post('*/mobiles/:edition/updateStoryView', () => HttpResponse.json({ status: 'success' })),

  http.get('*/mobiles/:edition/getSponsors', ({ params }) =>
    HttpResponse.json({
      status: 'success',
      data: [harbourWalk, millionSteps].includes(demo.event.id) ? sponsors(params.edition) : [],
    }),
  ),
  http.get('*/mobiles/:edition/getRecognitions', ({ params }) => {
    // Built for any event, but sent for the Valley Ride alone, which is already over; elsewhere
    // the list is empty.
    const walker = {
      image_url: `${pictures}/walk.jpg`,
      title: inLanguageOf(params.edition, { en: 'Five years on foot', fr: 'Cinq ans de marche' }),
    }
    return HttpResponse.json({ recognitions: demo.event.id === valleyRide ? [walker] : [] })
  }),
  http.get('*/mobiles/:edition/getCustomCheckList', () =>
    HttpResponse.json({
      check_list: [
        { earned: true, earned_name: 'Signed up', unearned_name: 'Sign up', button_action: '' },
        {
          earned: false,
          earned_name: 'Five friends asked',
          unearned_name: 'Ask five friends',
          button_action: 'SENDMESSAGES',
        },
        {
          earned: false,
          earned_name: 'First mile',
          unearned_name: 'Walk your first mile',
          button_action: 'MOTION',
        },
      ],
    }),
  ),
  http.get('*/mobiles/:edition/getQuickRegistration', () =>
    HttpResponse.json({ status: 'success', url: 'https://charity.example/valley-ride/next-year' }),
  ),
  http.get('*/mobiles/:edition/displayEventDayMessage', ({ params }) => {
    const say = (words: Words) => inLanguageOf(params.edition, words)
    // The texts go out on other days too; the flag tells whether the event is today. It compares
    // the two dates as text, so both must be written in the same format.
    return HttpResponse.json({
      success: true,
      display_event_day_message: demo.event.date === today,
      event_day_title: say({
        en: 'It’s race day, [FIRSTNAME]!',
        fr: 'C’est le grand jour, [FIRSTNAME] !',
      }),
      event_day_description: say({
        en: 'The start is at the pier at ten. Have a good run!',
        fr: 'Le départ est à dix heures au quai. Bonne course !',
      }),
      allow_tracking: true,
    })
  }),
]

/** The replies for stories, sponsors, recognitions, the checklist and the day of the event. */
export const homeCards: DemoRoom = {
  // Offers the registration for next year's event.
  settings: { zevora: { previous_event_logic_enabled: 'true' } },
  replies,
}
