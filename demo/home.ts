/*
 * Answers the app's requests for welcome screens, event details, the next step and recent activity
 * with made-up texts. Welcome screens and the next step are looked up by the current event's id as
 * each request comes in, so a change of event shows in the next reply, and the edition in the
 * address picks the language. The notifications are the one thing that changes here: they are
 * served from a copy that one handler marks as viewed and another reads. The exported room bundles
 * these handlers with a setting and the events' links.
 */
import { HttpResponse, http } from 'msw'
import { daysAgo } from './dates'
import { inLanguageOf, type Words } from './language'
import type { DemoRoom } from './settings'
import { demo, perRegistration } from './state'

/**
 * Within this module the name hides the browser's global `Notification`. All fields but `activity`
 * go into the reply just as they stand, so renaming one here changes what the app receives.
 */
type Notification = {
  activity: Words
  /**
   * `daysAgo` runs while `contents` is built, once as the module loads, so the dates don't move on
   * in a page that stays open.
   */
  date: string
  /**
   * Either 0 or 1 in these texts. The unread count compares strictly with 0, so `false` or a
   * missing value would not count as unread.
   */
  viewed: number
  /**
   * Goes with the ids below: the texts pair 'CHALLENGEBADGE' with `badge_id`, and 'COMMUNITY' with
   * `channel_id` and `message_id`. Entries without a type have no ids either, and the reply then
   * lacks all four fields.
   */
  type?: string
  badge_id?: string
  channel_id?: string
  message_id?: string
}

/** The texts of home and of the welcome page in an event. */
type Contents = {
  /**
   * The order matters, since the reply numbers the screens by their position. The type doesn't tie
   * `link` to `button`, but the texts here give both or neither.
   */
  welcome: { picture: string; header: Words; body: Words; link?: string; button?: Words }[]
  nextStep?: { header: Words; sub_header: Words; button_text: Words; go_to_url: string }
  notifications: Notification[]
}

/** The texts by the event's id, which is in `events.ts`. */
const contents: Record<string, Contents> = {
  '2701': {
    welcome: [
      {
        picture: 'walk.svg',
        header: { en: 'Walk with us', fr: 'Marchez avec nous' },
        body: {
          en: 'We walk for better care close to home. Thank you for being part of it.',
          fr: 'Nous marchons pour de meilleurs soins près de chez nous. Merci d’en faire partie.',
        },
        link: 'https://charity.example/why-we-walk',
        button: { en: 'Why we walk', fr: 'Pourquoi nous marchons' },
      },
      {
        picture: 'give.svg',
        header: { en: 'Ask and thank', fr: 'Demandez et remerciez' },
        body: {
          en: 'Send your page to friends and family, and thank those who give, all from this app.',
          fr: 'Envoyez votre page à vos proches et remerciez ceux qui donnent, depuis cette appli.',
        },
      },
    ],
    notifications: [
      {
        activity: {
          en: 'Marcus Bell gave $50.00 to your team.',
          fr: 'Marcus Bell a donné 50,00 $ à votre équipe.',
        },
        date: daysAgo(1),
        viewed: 0,
      },
      {
        activity: {
          en: 'You completed the challenge "Seven-Day Streak".',
          fr: 'Vous avez relevé le défi « Sept jours de suite ».',
        },
        date: daysAgo(2),
        viewed: 0,
        type: 'CHALLENGEBADGE',
        badge_id: '12',
      },
      {
        activity: {
          en: 'Priya Nair answered your post.',
          fr: 'Priya Nair a répondu à votre message.',
        },
        date: daysAgo(4),
        viewed: 0,
        type: 'COMMUNITY',
        channel_id: 'team-901',
        message_id: 'm-55',
      },
      {
        activity: {
          en: 'Your team reached $5,000.00!',
          fr: 'Votre équipe a atteint 5 000,00 $ !',
        },
        date: daysAgo(10),
        viewed: 1,
      },
    ],
  },
  '2702': {
    welcome: [
      {
        picture: 'course.svg',
        header: { en: 'Today we run', fr: 'Aujourd’hui, nous courons' },
        body: {
          en: 'The start is at the pier at ten. Water waits at every mile.',
          fr: 'Le départ est à dix heures au quai. De l’eau vous attend à chaque mille.',
        },
      },
    ],
    notifications: [
      {
        activity: {
          en: 'The start moves to ten o’clock.',
          fr: 'Le départ est reporté à dix heures.',
        },
        date: daysAgo(0),
        viewed: 0,
      },
    ],
  },
  '3301': {
    welcome: [
      {
        picture: 'ride.svg',
        header: { en: 'What a ride!' },
        body: { en: 'Thank you for every mile. Gifts are welcome for another month.' },
      },
    ],
    nextStep: {
      header: { en: 'Thank those who gave' },
      sub_header: { en: 'A few words today bring them back next year.' },
      button_text: { en: 'See how to thank' },
      go_to_url: 'https://charity.example/how-to-thank',
    },
    notifications: [
      { activity: { en: 'You reached your goal!' }, date: daysAgo(16), viewed: 0 },
      { activity: { en: 'Henry Cole gave $120.00 to your page.' }, date: daysAgo(18), viewed: 1 },
    ],
  },
  '4101': {
    welcome: [
      {
        picture: 'school.svg',
        header: { en: 'Your school has heart' },
        body: { en: 'Move every day, learn how hearts work and help those whose heart is ill.' },
      },
    ],
    notifications: [
      { activity: { en: 'Grandma gave $25.00 to your page.' }, date: daysAgo(3), viewed: 0 },
    ],
  },
}

/** The texts of the current event; some events have none. */
const content = (): Partial<Contents> => contents[demo.event.id] ?? {}

/**
 * The clone keeps the viewed marks out of `contents`, whose entries would otherwise stay marked
 * for every later use of the same event. An event without texts gets an empty list, so the
 * handlers can filter and loop without a check.
 */
const notifications = perRegistration(() => structuredClone(content().notifications ?? []))

/**
 * A pattern has to match the whole path, so `getWelcomeScreens` does not catch
 * `getWelcomeScreensNotInitial`, whichever of them comes first.
 */
const replies = [
  http.get('*/mobiles/:edition/getWelcomeScreens', ({ params }) => {
    // Turns an absent text into '', so a screen without a button gets an empty `button_text`,
    // while its absent link becomes null. In a French edition the English text stands in where
    // `fr` is missing, as in all texts of event 3301.
    const say = (words?: Words) => (words ? inLanguageOf(params.edition, words) : '')
    // An event without texts gets an empty `data`, not an error. Event 2701 has two screens, which
    // get the `sort_order` 0 and 1.
    const screens = content().welcome ?? []
    return HttpResponse.json({
      data: screens.map(({ picture, header, body, link, button }, sort_order) => ({
        sort_order,
        image: `//platform.example/pictures/${picture}`,
        image_description: say(header),
        header: say(header),
        body: say(body),
        external_url: link ?? null,
        button_text: say(button),
      })),
    })
  }),
  // The welcome screens of all later sign-ins
  http.get('*/mobiles/:edition/getWelcomeScreensNotInitial', () => HttpResponse.json({ data: [] })),

  http.get('*/mobiles/:edition/myEventInfo', ({ params }) => {
    // The name is kept by language and needs the edition, while `display_name` goes out unchanged
    // in all editions, or as null if the event has none.
    const { name, display_name, date } = demo.event
    return HttpResponse.json({
      data: {
        name: inLanguageOf(params.edition, name),
        display_name: display_name ?? null,
        date,
      },
    })
  }),
  // Tells which gifts people can enter, and where they send questions about the event.
  http.get('*/mobiles/:edition/checkProcessingEnabled', ({ params }) =>
    HttpResponse.json({
      enabled: true,
      cash_gifts_enabled: true,
      email: 'events@charity.example',
      email_subject: inLanguageOf(params.edition, {
        en: 'A question about my event',
        fr: 'Une question sur mon événement',
      }),
      email_body: '',
    }),
  ),
  http.get('*/mobiles/:edition/getWhatsNext', ({ params }) => {
    // Of the events above, only 3301 has a next step. For the others the reply is `display: false`
    // and nothing else.
    const { nextStep } = content()
    if (!nextStep) return HttpResponse.json({ display: false })
    return HttpResponse.json({
      display: true,
      header: inLanguageOf(params.edition, nextStep.header),
      sub_header: inLanguageOf(params.edition, nextStep.sub_header),
      button_text: inLanguageOf(params.edition, nextStep.button_text),
      button_action: 'GOTOURL',
      go_to_url: nextStep.go_to_url,
    })
  }),
  http.get('*/mobiles/:edition/getRecentActivity', ({ params }) =>
    HttpResponse.json({
      success: true,
      total_not_viewed: notifications().filter(({ viewed }) => viewed === 0).length,
      activity_records: notifications().map(({ activity, ...notification }) => ({
        ...notification,
        activity: inLanguageOf(params.edition, activity),
      })),
    }),
  ),
  http.get('*/mobiles/:edition/updateRecentActivityViewed', () => {
    // Changes the entries in place, so the unread count, at first 3 of 4 for event 2701, is 0 in
    // the next `getRecentActivity`. This needs both handlers to get the same list from
    // `perRegistration`: a fresh clone for each call would lose the marks.
    for (const notification of notifications()) notification.viewed = 1
    return HttpResponse.json({ success: true })
  }),
]

/**
 * The keys of `links` are the same event ids as in `contents`, so a new event needs an entry in
 * both places. The placeholders `:lang` and `:sub_source` stay unfilled here. The two events whose
 * texts are in English only have no `:lang` in their address.
 */
export const home: DemoRoom = {
  settings: { zevora: { mobile_facebookfundraise: 'true' } },
  links: {
    '2701': { event_url: 'https://charity.example/harbour-walk?lang=:lang&s=:sub_source' },
    '2702': { event_url: 'https://charity.example/lighthouse-run?lang=:lang&s=:sub_source' },
    '3301': { event_url: 'https://charity.example/valley-ride?s=:sub_source' },
    '4101': { event_url: 'https://charity.example/heart-week?s=:sub_source' },
  },
  replies,
}
