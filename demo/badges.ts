import { HttpResponse, http } from 'msw'
import { isKylmarEdition } from '../src/core/edition/editions'
import { badgeUrl, pictureReplies } from './badge-pictures'
import { inLanguageOf, type Words } from './language'
import type { DemoRoom } from './settings'
import { demo, form, perRegistration } from './state'

type Badge = {
  name: Words
  icon: string
  /** The dollars that have to be raised for the badge. */
  amount: number
  /** Whether the picture has the edition's colours ("svg", the default) or its own ("png"). */
  kind?: 'svg' | 'png'
}

const badgeFor = (amount: number, icon: string, en: string, fr: string): Badge => ({
  name: { en, fr },
  icon,
  amount,
})

const milestones = [
  badgeFor(1, 'heart-handshake', 'First donation', 'Premier don'),
  badgeFor(500, 'medal', '$500 club', 'Club des 500 $'),
  badgeFor(1000, 'send', '$1,000 club', 'Club des 1 000 $'),
  badgeFor(1500, 'users', 'Halfway hero', 'Héros à mi-chemin'),
  badgeFor(2000, 'star', '$2,000 club', 'Club des 2 000 $'),
  badgeFor(5000, 'crown', 'Harbour Champion', 'Champion du port'),
  badgeFor(7500, 'waves', 'High tide', 'Marée haute'),
  badgeFor(10000, 'trophy', 'Lighthouse keeper', 'Gardien du phare'),
]

const icons = ['medal', 'star', 'award', 'trophy', 'flame', 'mountain', 'gift', 'heart', 'bike']

/** One badge for each hundred dollars. */
const sixtyBadges = Array.from({ length: 60 }, (_, at): Badge => {
  const amount = (at + 1) * 100
  const name = { en: `$${amount.toLocaleString('en')} raised` }
  return { name, icon: icons[at % icons.length], amount, kind: 'png' }
})

/** The badges by event, whose ids are those of `events.ts`. */
const badgesOf: Record<string, Badge[]> = {
  '2701': milestones,
  '2702': [{ ...milestones[0], kind: 'png' }],
  '3301': sixtyBadges,
  ...Object.fromEntries(
    ['4103', '4105', '4106', '4107', '4108', '4109', '4110', '4111', '4112', '4113'].map((id) => [
      id,
      milestones,
    ]),
  ),
}

/** The sponsors that the card with the badges presents, by event. */
const sponsors: Record<string, object> = {
  '4113': {
    sponsor_displayed: true,
    sponsor_name: 'Pier Nine Coffee',
    sponsor_message: '<p>The first <b>200 walkers</b> get a free coffee at the finish line.</p>',
    sponsor_logo_url: 'https://platform.example/pictures/sponsor-pier.svg',
    sponsor_logo_alt_text: 'Pier Nine Coffee',
    sponsor_image_url: 'https://platform.example/pictures/course.svg',
    sponsor_image_alt_text: 'The course along the pier',
    sponsor_button_text: "See what's brewing",
    sponsor_button_action: 'SPONSORBOOTH',
    sponsor_booth_html:
      '<h2>Meet us at the pier</h2><p>Show this page for <a href="https://coffee.example">a free refill</a>.</p>',
  },
}

const record = perRegistration(() => ({ isClosed: false, getMoving: 0 }))

function summary(edition: unknown) {
  const say = (words: Words) => inLanguageOf(edition, words)
  const { achieved } = demo.registration
  const badges = badgesOf[demo.event.id] ?? []
  const isEarned = ({ amount }: Badge) => achieved >= amount
  const last = badges.filter(isEarned).at(-1)
  const next = badges.find((badge) => !isEarned(badge))
  const available = badges.map((badge) => {
    const title = say(badge.name)
    return {
      title,
      badge_image_url: badgeUrl(badge.icon, badge.kind),
      image_alt_text: '',
      earned: isEarned(badge) ? 1 : 0,
      lightbox_earned_header: say({ en: 'Well done!', fr: 'Bravo !' }),
      lightbox_content: say({
        en: 'People trust you with their gifts. <b>Thank them</b> while it is fresh.',
        fr: 'On vous confie des dons. <b>Remerciez</b> tant que c’est frais.',
      }),
      lightbox_button_name: say({ en: 'Thank donors', fr: 'Remercier' }),
      lightbox_unearned_header: title,
      lightbox_unearned_content: say({
        en: `This badge is yours once you have raised $${badge.amount}.`,
        fr: `Ce badge est à vous dès que vous avez amassé ${badge.amount} $.`,
      }),
      lightbox_unearned_button_name: say({ en: 'Send messages', fr: 'Envoyer des messages' }),
      lightbox_button_url: isEarned(badge) ? 'THANKDONORS' : 'SENDMESSAGES',
      group_id: null,
    }
  })
  const acquired = available.filter(({ earned }) => earned === 1)
  return {
    available,
    acquired,
    percent_complete: Math.round((100 * acquired.length) / available.length) || 0,
    badges_closed: record().isClosed,
    last_earned_enabled: last !== undefined,
    last_earned_header: say({ en: 'Way to go, [FIRSTNAME]!', fr: 'Bravo, [FIRSTNAME] !' }),
    last_earned_title: last && say(last.name),
    last_earned_message: say({
      en: `<p>You have earned the badge “${last && say(last.name)}”. Tell your friends how far you have come.</p>`,
      fr: `<p>Vous avez gagné le badge « ${last && say(last.name)} ». Dites à vos proches où vous en êtes.</p>`,
    }),
    last_earned_image_url: last && badgeUrl(last.icon, last.kind),
    last_earned_image_alt_text: last && say(last.name),
    last_earned_url: 'SENDMESSAGES',
    last_earned_url_name: say({ en: 'Tell friends', fr: 'Le dire à mes amis' }),
    last_earned_url_group_id: null,
    last_earned_sort_order: 1,
    last_earned_close_button: true,
    whats_next_title: next && say(next.name),
    whats_next_unearned_image_url: next && badgeUrl(next.icon, 'png'),
    // In Kylmar's editions participants who have raised enough get a virtual tour of the hospital.
    show_kylmar_video: isKylmarEdition() && achieved >= 50,
    kylmar_video_badge: badgeUrl('heart', 'png'),
    kylmar_video_url: 'https://storage.example/hospital.mp4',
    sponsor_displayed: false,
    ...sponsors[demo.event.id],
  }
}

/** The platform's ids of the ten missions in school editions, in the order in which home shows them. */
const missionIds = [1, 2, 10, 3, 5, 6, 7, 8, 9, 4]
const missionIcons = [
  'send',
  'heart',
  'star',
  'gift',
  'users',
  'send',
  'heart-handshake',
  'medal',
  'footprints',
  'flame',
]
const missionNames: Record<string, string[]> = {
  zevelm: [
    'Sign up',
    'Take the challenge',
    'Update your page',
    'Give to yourself',
    'Go social',
    'Send e-mails',
    'First donation',
    'Learn CPR',
    'Get moving',
    'Know the signs',
  ],
  zevund: [
    'Sign up',
    'Take the challenge',
    'Update your page',
    'Get the app',
    'Go social',
    'Send messages',
    'First donation',
    'Three donations',
    'Learn CPR',
    'Say no to vaping',
  ],
}

/** Returns the missions, which the platform calls prizes. */
function missions(edition: unknown) {
  const { getMoving } = record()
  const prizes = missionIds.map((id, at) => ({
    id,
    // The first three missions are done. In "zevelm" the app itself sets the status of mission 9, "Get moving".
    status: id === 9 ? getMoving : Number(at < 3),
    label: missionNames[String(edition)]?.[at],
    earned_check_image_url: badgeUrl(missionIcons[at], 'png'),
    locked_image_url: badgeUrl(missionIcons[at]),
  }))
  const current_mission_completed_count = prizes.filter(({ status }) => status > 0).length
  return { prizes, current_mission_completed_count }
}

const giftNames = [
  'Bracelet',
  'Key Ring',
  'Shoe Lace Charm',
  'Jump Rope',
  'T-Shirt',
  'Mystery Gift',
]

const gifts = () =>
  giftNames.map((title, at) => {
    const price = (at + 1) * 25
    return {
      enabled: demo.registration.achieved >= price,
      title,
      subtitle: `For $${price}`,
      url_enabled: badgeUrl(icons[at], 'png'),
      url_disabled: badgeUrl(icons[at]),
      // The card on home shows the fields above, the page of all gifts those below.
      name: title,
      url: badgeUrl(icons[at], 'png'),
      title_enabled: `Your ${title}`,
      subtitle_enabled: 'It is on its way to your school.',
      title_disabled: title,
      subtitle_disabled: `Raise $${price} to get it.`,
    }
  })

/** The platform's word for schools that jump rope. In editions without schools the app ignores it. */
const jumping = 'lupr'

export const badges: DemoRoom = {
  links: {
    zevelm: {
      quiz_cpr: 'https://charity.example/quiz/cpr?of=:user_esid&at=:event_esid',
      quiz_stroke: 'https://charity.example/quiz/stroke',
    },
    zevund: {
      quiz_cpr: 'https://charity.example/quiz/cpr?of=:user_esid&at=:event_esid',
      // In this edition the last mission is about vaping, but its link has the same name.
      quiz_stroke: 'https://charity.example/quiz/vaping',
    },
  },
  replies: [
    ...pictureReplies,
    http.get('*/mobiles/:edition/fulfilledBadges', ({ params }) =>
      HttpResponse.json({
        success: true,
        // In this edition the participant is the coordinator of a school.
        is_coordinator: params.edition === 'zevosk',
        event_type: jumping,
        // `instant` tells whether students get gifts at school, and `instant_type` which set of gifts.
        data: { ...summary(params.edition), instant: params.edition === 'zevosk', instant_type: 1 },
      }),
    ),
    // Editions with missions load these in place of badges.
    http.get('*/mobiles/:edition/fulfilledBadgesNonPrize', ({ params }) =>
      HttpResponse.json({
        success: true,
        is_coordinator: false,
        event_type: jumping,
        data: { instant: true, instant_type: 1 },
        oot_response: missions(params.edition),
      }),
    ),
    http.get('*/mobiles/:edition/getThankYouGifts', () =>
      HttpResponse.json({ status: 'success', instant_type: '1', data: gifts() }),
    ),
    http.post('*/mobiles/:edition/updateUserBadgesClosed', async ({ request }) => {
      record().isClosed = (await form(request)).badges_closed === '1'
      return HttpResponse.json({ success: true })
    }),
    http.get('*/mobiles/:edition/completeMotionBadge', ({ request }) => {
      record().getMoving = Number(new URL(request.url).searchParams.get('status'))
      return HttpResponse.json({ success: true })
    }),
    http.post('*/mobiles/:edition/addToGroup', () => HttpResponse.json({ success: true })),
  ],
}
