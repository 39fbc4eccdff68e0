/*
 * Serves a participant's scheduled posts and remembers which posts and networks were picked. The
 * texts are fixed for each event, while the picks live in `choice`, which the replies that list
 * and save them share. Both saving calls go through `changed`, which also renews the time that the
 * reading calls report. A post has no stored id: its place in the event's list, counted from 1,
 * serves as one.
 */
import { HttpResponse, http } from 'msw'
import { inLanguageOf, type Words } from './language'
import type { DemoRoom } from './settings'
import { demo, perRegistration } from './state'

/** A "pingback" is posted whenever somebody gives, other posts on a date. */
type Post = { type?: 'pingback'; caption: Words; description: Words }

/** The scheduled posts, by event. */
const posts: Record<string, Post[]> = {
  '2701': [
    {
      caption: { en: 'One month to go', fr: 'Plus qu’un mois' },
      description: {
        en: 'In a month I walk in Harbour Walk. There is still time to help.',
        fr: 'Dans un mois, je participe à la Marche du port. Il est encore temps de m’aider.',
      },
    },
    {
      type: 'pingback',
      caption: { en: 'When somebody gives', fr: 'Quand quelqu’un donne' },
      description: {
        en: 'Thank you for supporting my walk! You bring me closer to my goal.',
        fr: 'Merci de soutenir ma marche ! Vous me rapprochez de mon objectif.',
      },
    },
    {
      caption: { en: 'One week to go', fr: 'Plus qu’une semaine' },
      description: {
        en: 'Seven days until the start! Every gift counts, however small.',
        fr: 'Plus que sept jours avant le départ ! Chaque don compte, même petit.',
      },
    },
    {
      caption: { en: 'Event day', fr: 'Le jour même' },
      description: {
        en: 'Today is the day. Follow Tide Walkers along the harbour and cheer us on.',
        fr: 'C’est aujourd’hui. Suivez les Tide Walkers le long du port et encouragez-nous.',
      },
    },
  ],
}

/**
 * The ids in `posts` are places in the event's list, so for event 2701 the first two posts, "One
 * month to go" and the pingback, start out checked. Reordering that list changes what a saved
 * choice refers to.
 */
const choice = perRegistration(() => ({
  posts: ['1', '2'],
  // The platform's text until people have chosen.
  networks: 'null' as 'null' | Record<string, string>,
  modified: Date.now(),
}))

/**
 * Fields that `change` leaves out keep their value, so saving posts does not touch the networks.
 * The time is merged last and is renewed even if the same choice is saved again.
 */
const changed = (change: Partial<ReturnType<typeof choice>>) => {
  Object.assign(choice(), change, { modified: Date.now() })
  return HttpResponse.json({ success: true })
}

export const schedule: DemoRoom = {
  replies: [
    // A real platform fills these amounts into the posts, so the app loads the posts again when they change.
    http.get('*/mobiles/:edition/myGoalAndAchieved', () => {
      const { goal, achieved } = demo.registration
      return HttpResponse.json({ data: { goal, achieved: String(achieved) } })
    }),
    http.get('*/mobiles/:edition/getScheduledChoiceModified', () =>
      HttpResponse.json({ modified_time: String(choice().modified) }),
    ),
    http.get('*/mobiles/:edition/getSelectedScheduledChoiceUserChannels', ({ params }) =>
      HttpResponse.json({
        data: (posts[demo.event.id] ?? []).map(({ type = 'date', caption, description }, at) => ({
          ScheduleChoice: {
            id: String(at + 1),
            type,
            active: '1',
            checked: Number(choice().posts.includes(String(at + 1))),
            caption: inLanguageOf(params.edition, caption),
            feed_name: `schedule_${at + 1}`,
            ga_action: 'schedule',
          },
          Feed: { active: '1', description: inLanguageOf(params.edition, description) },
        })),
        scChannels: choice().networks,
        modified_time: String(choice().modified),
      }),
    ),
    http.post('*/mobiles/:edition/saveStreamScheduleUser', async ({ request }) => {
      // The body repeats `scOptions[]` for each checked post and replaces the whole earlier
      // choice. Ids 1 and 3 make the four posts of event 2701 report `checked` as 1, 0, 1, 0; a
      // body without the field unchecks them all.
      const sent = new URLSearchParams(await request.text())
      return changed({ posts: sent.getAll('scOptions[]') })
    }),
    http.post('*/mobiles/:edition/saveSocialChannels', async ({ request }) => {
      const sent = [...new URLSearchParams(await request.text())]
      // Cuts the key out of the brackets: `scChannels[email]=1` becomes `{ email: '1' }`. The cut
      // goes by length alone, so each field must have this form. An empty body stores `{}`, which
      // differs from the initial text 'null'.
      const networks = sent.map(([name, value]) => [name.slice('scChannels['.length, -1), value])
      return changed({ networks: Object.fromEntries(networks) })
    }),
  ],
}
