/*
 * Answers the app's calls about forums, profiles, settings and blocked people, and fills the chat
 * with other members and their messages. `cast` registers these members for the current event, and
 * `talk` stores the earlier messages through `write`, which sends no events. getCommunityChannels
 * calls `talk` before it hands out the channel ids and the token for the chat, so the forums have
 * their messages by the time the app learns of them. The handlers keep a participant's choices in
 * the object from `member`, and `status` turns part of it into a reply. `othersWrite` adds
 * messages later, with events.
 */
import { HttpResponse, http } from 'msw'
import { badgeUrl } from './badge-pictures'
import {
  changePicture,
  chatOf,
  chatReplies,
  openChannel,
  person,
  remove,
  say,
  tokenFor,
  write,
} from './chat'
import type { DemoRoom } from './settings'
import { demo, form, perRegistration } from './state'

const picture = (name: string) => `https://platform.example/pictures/${name}.svg`

/** The id of a person's chat user in the current event. */
const inEvent = (esid: string) => `${esid}_${demo.event.id}`

/**
 * The ids carry the event, such as 4410231_2701, so the same person is a separate chat user in
 * each event. A further call for the same event updates the same user objects rather than making
 * new ones.
 */
const cast = () => {
  // Without a picture's name `image` stays undefined, as for Alexandra, instead of becoming the
  // address of a picture called "undefined".
  const user = (esid: string, name: string, image?: string, isChannelModerator = false) =>
    person(inEvent(esid), name, { image: image && picture(image), isChannelModerator })
  return {
    priya: user('4410231', 'Priya Nair', 'priya'),
    marcus: user('4410232', 'Marcus Bell', 'marcus'),
    henry: user('4410233', 'Henry Lindqvist', 'henry'),
    alex: user('4410234', 'Alexandra Papadopoulos-Whitfield'),
    organizers: user('1', `${demo.event.name.en} Team`, undefined, true),
  }
}

/**
 * The id depends on the kind and the event alone: for the event 3301 it is event-3301, team-3301
 * or company-3301.
 */
const forumId = (kind: 'event' | 'team' | 'company') => `${kind}-${demo.event.id}`
const everywhere = 'all_events-forum'
/**
 * Serves as the post's title and as the key by which the profile's recent activity finds that
 * post, so both places have to use the same text.
 */
const longWalk = 'Who is joining the long walk on Saturday?'

/** Fills the participant's forums and a private chat with earlier messages. */
const talk = perRegistration(() => {
  const { priya, marcus, henry, alex, organizers } = cast()
  const { first_name, last_name, picture: own } = demo.person
  // `picture` adds the ending itself, so ".svg" is taken off the person's file name first.
  const me = person(inEvent(demo.user), `${first_name} ${last_name}`, {
    image: picture(own.replace('.svg', '')),
  })
  const event = openChannel(forumId('event'))
  // The forum belongs to the event and not to one participant, so a second participant must not
  // fill it again.
  if (event.messages.length === 0) {
    // The forum of Valley Ride has hundreds of posts.
    for (let day = demo.event.id === '3301' ? 500 : 0; day > 0; day--) {
      // The days count down, so the oldest post is stored first. Day 500 is by Priya (500 % 4 is
      // 0) with 3 likes (500 % 7), and day 499 by Alexandra (499 % 4 is 3) with 2.
      write(
        event,
        [priya, marcus, henry, alex][day % 4],
        `Day ${day}: the road is dry, the wind is fair.`,
        {
          title: `Training log, ${day} days ago`,
          category: 'Training',
          hoursAgo: day * 24,
          likes: day % 7,
        },
      )
    }
    // This may be stored after a training post of 24 hours ago although it is older. `state` sorts
    // posts by date, so the order of these calls doesn't decide where a post appears.
    write(
      event,
      alex,
      'Two tables, forty cupcakes and a tin for coins. I am happy to share the flyer.',
      {
        title: 'Our office bake sale brought in $640',
        category: 'Fundraising Ideas',
        hoursAgo: 26,
      },
    )
    // Written under a shadow ban: the service delivers the post, and the app has to hide it.
    write(event, henry, 'Golden watches for ten dollars!', {
      title: 'Watches for sale',
      category: 'Stories',
      hoursAgo: 6,
      shadowed: true,
    })
    write(event, marcus, 'Still my favourite picture. This time we bring everybody!', {
      title: 'Last year at the lighthouse',
      category: 'Event Day',
      hoursAgo: 5,
      likes: 21,
      attachments: [{ type: 'image', asset_url: picture('walk') }],
    })
    // `write` counts up the id, which isn't known beforehand, so the post is kept for the replies
    // below.
    const walk = write(
      event,
      priya,
      'We meet at nine by the ferry terminal and follow the boardwalk to the lighthouse and back. About seven miles, with a stop for coffee.\n\nStrollers and dogs are welcome!',
      {
        title: longWalk,
        category: 'Training',
        hoursAgo: 2,
        likes: 8,
      },
    )
    const answer = { parent_id: walk.id }
    // Replies are served in the order in which they are stored, without sorting, so they are
    // written from the oldest to the newest. Each raises the post's reply_count, to 3 in the end.
    write(event, marcus, 'Count me in. I can take three people in my car.', {
      ...answer,
      hoursAgo: 2,
      likes: 5,
    })
    write(
      event,
      henry,
      'Is there a shorter way back? My knee says four miles, my heart says seven.',
      {
        ...answer,
        hoursAgo: 1,
        likes: 2,
      },
    )
    write(
      event,
      organizers,
      'There is, Henry: the number 12 bus stops at the lighthouse every half hour.',
      {
        ...answer,
        hoursAgo: 0.8,
        likes: 6,
      },
    )
  }
  if (demo.registration.team) {
    const team = openChannel(forumId('team'))
    // A notification behind the bell opens this post.
    write(team, me, 'Who brings the banner this year?', {
      id: 'm-55',
      title: 'Our banner',
      category: 'Event Day',
      hoursAgo: 98,
    })
    // Has to follow its post, because `write` counts a reply only if it finds the parent in the
    // channel.
    write(team, priya, 'I do. It still smells of last year’s rain.', {
      parent_id: 'm-55',
      hoursAgo: 96,
    })
    write(team, marcus, 'Shirts are here! Pick yours up on Thursday.', {
      title: 'Team shirts',
      category: 'Event Day',
      hoursAgo: 9,
      likes: 3,
    })
  }
  if (demo.registration.company) {
    const company = openChannel(forumId('company'))
    const post = write(company, priya, 'Who has room in the car on Sunday?', {
      title: 'Carpool from the office',
      category: 'Event Day',
      hoursAgo: 4,
    })
    write(company, henry, 'I have two seats.', { parent_id: post.id, hoursAgo: 3 })
  }
  const shared = openChannel(everywhere)
  // All events share this forum, so it is filled only once.
  if (shared.messages.length === 0) {
    write(shared, alex, 'Thank you, all of you, from the third floor.', {
      title: 'Greetings from the hospital',
      category: 'Stories',
      hoursAgo: 50,
      likes: 112,
    })
  }
  // Both ids carry the event, so the participant has a separate chat with Priya in each event.
  const chat = chatOf([me, priya])
  // The older message goes first: the chat's list of channels is ordered by the message stored
  // last, here the one of 27 hours ago.
  write(chat, priya, 'Shall we share a ride on Saturday?', { hoursAgo: 28 })
  write(chat, me, 'Yes, please! I bring the oranges.', { hoursAgo: 27 })
  return { me, chat: chat.id }
})

/** The participant's state and settings in the community. */
const member = perRegistration(() => ({
  // Kim still has to accept the terms, and is banned in the event Lake Swim.
  hasAccepted: demo.session.username === 'demo',
  isBanned: demo.event.id === '4203',
  hasAppealed: false,
  blocked: [] as string[],
  settings: {
    community_name_photo: '1',
    community_profile_page: '1',
    notify_posts: '1',
    notify_likes: '0',
    community_private_message: '1',
    notify_private_messages: '1',
  } as Record<string, string>,
}))

const categories = ['Training', 'Event Day', 'Fundraising Ideas', 'Stories']
/**
 * These are the bare ids, without the event that `inEvent` adds for the chat users.
 */
const others = ['4410231', '4410232', '4410233', '4410234']

const status = () => {
  const { hasAccepted, isBanned, hasAppealed, blocked } = member()
  return {
    // Banned people have accepted the terms before.
    community_enabled: hasAccepted || isBanned,
    community_team: ['4410231', '4410232', '4410233'],
    no_message_users: [],
    blocked_users: blocked,
    community_categories: categories,
    ban_data: { banned: isBanned ? '1' : '0', ban_appealed: hasAppealed ? '1' : '0' },
  }
}

const platform = '*/mobiles/:edition'
/**
 * Makes a new response for each call, since the body of a response can be read only once.
 */
const success = () => HttpResponse.json({ success: true })

export const community: DemoRoom = {
  settings: {
    all: {
      community_enabled: 'true',
      community_all_events_forum: 'true',
      charity_name: 'Harbour Charity',
      charity_email: 'community@charity.example',
      charity_phone: '902 555 0100',
    },
  },
  replies: [
    ...chatReplies,
    http.get(`${platform}/getUserCommunityEnabled`, () => HttpResponse.json(status())),
    http.post(`${platform}/updateUserCommunityEnabled`, async ({ request }) => {
      const { private_message, name_photo } = await form(request)
      // The changes go into the object that `member` returns, and `status` and
      // getUserCommunitySettings read them from there, so these calls depend on getting the same
      // object again.
      const own = member()
      own.hasAccepted = true
      own.settings.community_private_message = private_message
      own.settings.community_name_photo = name_photo
      return HttpResponse.json(status())
    }),
    http.get(`${platform}/getCommunityChannels`, () => {
      // `talk` is called for its messages as much as for `me`: it fills the forums that this reply
      // names. A registration without a team or company gets an empty text as that channel's id.
      const { me } = talk()
      return HttpResponse.json({
        data: {
          api_key: 'demo',
          user: {
            id: me.id,
            name: me.name,
            token: tokenFor(me.id),
            allow_private_messages: member().settings.community_private_message === '1',
          },
          event_channel_id: forumId('event'),
          team_channel_id: demo.registration.team ? forumId('team') : '',
          company_channel_id: demo.registration.company ? forumId('company') : '',
          community_company_forum: String(Boolean(demo.registration.company)),
          all_events_channel_id: everywhere,
          valid_recipients: others,
        },
      })
    }),
    http.get(`${platform}/getCommunityRecipients`, () => {
      const { priya, marcus, henry, alex } = cast()
      return HttpResponse.json({ recipients: [priya, marcus, henry, alex] })
    }),
    http.get(`${platform}/getUserCommunitySettings`, () =>
      HttpResponse.json({ data: member().settings }),
    ),
    http.post(`${platform}/updateUserCommunitySetting`, async ({ request }) => {
      const { setting, active, user_id, user_image } = await form(request)
      // The form itself names the setting, so an unknown name adds a key. The values stay texts,
      // and other code here compares them with "1".
      member().settings[setting] = active
      if (user_image) changePicture(user_id, user_image)
      return success()
    }),
    http.post(`${platform}/updateUserCommunityImage`, async ({ request }) => {
      const { user_id, image } = await form(request)
      // The picture changes in the chat only while community_name_photo is "1"; the app gets the
      // same reply in both cases.
      if (member().settings.community_name_photo === '1') changePicture(user_id, image)
      return success()
    }),
    http.get(`${platform}/getCommunityProfileDetails`, ({ request }) => {
      const id = new URL(request.url).searchParams.get('user_id') ?? ''
      // `talk` supplies the participant, who isn't in the cast, and also has the forum filled
      // before the post about the long walk is looked up below. An unknown id finds nobody, which
      // makes profile_enabled false.
      const user = [...Object.values(cast()), talk().me].find((one) => one.id === id)
      // The id is compared by its start, because the event follows the person's number in it. The
      // activity's date lies 7,200,000 ms, or two hours, back, which agrees with the `hoursAgo` of
      // the post.
      return HttpResponse.json({
        // Alexandra doesn't allow others to view her profile.
        profile_enabled: Boolean(user) && !id.startsWith('4410234'),
        user: {
          ...user,
          team_name: demo.registration.team?.name,
          badges: [{ badge_image_url: badgeUrl('sunrise'), title: 'Early bird', description: '' }],
          challenges: [
            {
              id: 12,
              earned: true,
              image_url: badgeUrl('flame', 'png'),
              title: 'Seven-Day Streak',
            },
          ],
          recent: [
            {
              type: 'COMMUNITY',
              activity: 'wrote',
              activity_title: longWalk,
              date: new Date(Date.now() - 7_200_000).toISOString(),
              message_id: openChannel(forumId('event')).messages.find(
                ({ title }) => title === longWalk,
              )?.id,
              channel: forumId('event'),
            },
          ],
        },
      })
    }),
    http.post(`${platform}/sendCommunityBannedMessage`, () => {
      member().hasAppealed = true
      return success()
    }),
    http.post(`${platform}/addCommunityBlockedMessage`, success),
    http.get(`${platform}/deleteCommunityMessage`, ({ request }) => {
      remove(new URL(request.url).searchParams.get('message'))
      return success()
    }),
    http.post(`${platform}/addCommunityBlockedUser`, ({ request }) => {
      member().blocked.push(new URL(request.url).searchParams.get('blocked_user') ?? '')
      // Read after the push, so the reply already includes the person just blocked.
      const { blocked_users, community_team } = status()
      return HttpResponse.json({ blocked_users, community_team })
    }),
  ],
}

/** Lets other people write a post, a reply or a private message while the participant uses the app. */
export const othersWrite = {
  post: (text = 'I have three free seats on Saturday morning.') =>
    say(forumId('event'), cast().marcus, text, {
      title: 'Carpool from Westbrook',
      category: 'Event Day',
    }),
  reply(text = 'I could take the bus with you.') {
    // Takes the post that was stored last. If the forum is still empty, parent_id is undefined,
    // and `write` stores the text as a regular post.
    const post = openChannel(forumId('event')).messages.findLast(({ parent_id }) => !parent_id)
    say(forumId('event'), cast().priya, text, { parent_id: post?.id })
  },
  // The id comes from `talk`, which opens the chat with its two members; `say` alone would open an
  // unknown channel without members.
  privateMessage: (text = 'See you at the ferry!') => say(talk().chat, cast().priya, text),
}
