import { HttpResponse, http } from 'msw'
import { inLanguageOf, type Words } from './language'
import { messagesOf, standingPosts } from './messages'
import { shortcut } from './pages'
import type { DemoRoom } from './settings'
import { demo, perRegistration } from './state'

const channelNames = ['facebook', 'twitter', 'email', 'sms', 'linkedin', 'whatsapp', 'snapchat']

export const ofEachChannel = <Value>(ending: string, value: (channel: string) => Value) =>
  Object.fromEntries(channelNames.map((channel) => [`${channel}${ending}`, value(channel)]))

/** The address of the participant's page, to which every message links. */
const page = () => shortcut().url

/** Returns a post, of this event or of all, by its message and channel, as in "first_ask_sms". */
function postNamed(name: string): Words | undefined {
  const message = name.replace(new RegExp(`_(${channelNames.join('|')})$`), '')
  return messagesOf(demo.event.id)[message]?.post ?? standingPosts[message]
}

const account = perRegistration(() => ({ isLinkedToTwitter: false, fundraiser_url: '' }))

const facebookFundraiser = () => {
  const { fundraiser_url } = account()
  return HttpResponse.json({ success: fundraiser_url !== '', fundraiser_url })
}

const replies = [
  http.get('*/mobiles/:edition/getSendMessagesList', ({ params }) => {
    const say = (words: Words) => inLanguageOf(params.edition, words)
    const event = say(demo.event.name)
    const feeds = Object.entries(messagesOf(demo.event.id)).map(([key, message]) => [
      key,
      {
        type: message.type,
        display_name: say(message.name).replace(':event', event),
        // The list of messages shows this header for all channels.
        facebook: { header: message.header ? say(message.header) : null },
        ...ofEachChannel('_feed_name', (channel) => `${key}_${channel}`),
      },
    ])
    return HttpResponse.json({ feeds: Object.fromEntries(feeds) })
  }),
  http.get('*/mobiles/:edition/getFeed', ({ params, request }) => {
    const post = postNamed(new URL(request.url).searchParams.get('feedname') ?? '')
    if (!post) return HttpResponse.json({ data: [] })
    const description = inLanguageOf(params.edition, post)
    return HttpResponse.json({ data: [{ title: '', caption: '', description, url: page() }] })
  }),
  http.get('*/mobiles/:edition/email', ({ params, request }) => {
    const post = postNamed(new URL(request.url).searchParams.get('email_name') ?? '')
    if (!post) return HttpResponse.json({ data: [] })
    const event = inLanguageOf(params.edition, demo.event.name)
    // In e-mails the platform fills in the event's name, in the posts above the app does.
    const message = inLanguageOf(params.edition, post).replace(':event_name', event)
    return HttpResponse.json({
      data: [
        {
          SubjectString: { content: event },
          MessageString: { content: `<p>${message}</p><p><a href="${page()}">${page()}</a></p>` },
        },
      ],
    })
  }),
  http.post('*/mobiles/:edition/sendSocialMessage', () => HttpResponse.json({ success: true })),

  http.get('*/mobiles/:edition/twitterAuthorized', () =>
    HttpResponse.json({ authorized: account().isLinkedToTwitter }),
  ),
  http.get('*/mobiles/:edition/twitterAuthorizationUrl', ({ request }) => {
    const callback = new URL('twitterCallback', request.url).href
    const url = `https://twitter.com/oauth/authorize?oauth_callback=${encodeURIComponent(callback)}`
    return HttpResponse.json({ url })
  }),
  http.get('*/mobiles/:edition/twitterCallback', ({ request }) => {
    const verifier = new URL(request.url).searchParams.get('oauth_verifier')
    // "Cancel" on the page that the demo shows for Twitter sends the text "null".
    account().isLinkedToTwitter = verifier !== 'null'
    return HttpResponse.json({ success: true })
  }),
  http.post('*/mobiles/:edition/postTweet', () => HttpResponse.json({ success: true })),
  // The platform redirects this call to LinkedIn's consent page, for which an empty page stands in.
  http.get('*/mobiles/:edition/oauth/linkedin', () => HttpResponse.html('<title>LinkedIn</title>')),
  http.post('*/mobiles/:edition/postLinkedIn', () => HttpResponse.json({ success: true })),
  http.post('*/mobiles/:edition/setFacebookToken', () => new HttpResponse()),
  http.post('*/mobiles/:edition/postFacebookFeedAndImage', () =>
    HttpResponse.json({ success: true }),
  ),
  http.get('*/mobiles/:edition/getFacebookFundraiser', facebookFundraiser),
  http.post('*/mobiles/:edition/facebookFundraiser', () => {
    account().fundraiser_url = 'https://www.facebook.com/donate/1'
    return facebookFundraiser()
  }),
  // The web site on which students make cards for their donors
  http.get('*/mobiles/:edition/ZEVECardLink', () =>
    HttpResponse.json('https://cards.charity.example'),
  ),
]

export const sharing: DemoRoom = { replies }
