import { HttpResponse, http } from 'msw'
import { demo } from './state'

const pictures = import.meta.glob<string>('./pictures/*.svg', {
  query: '?raw',
  import: 'default',
  eager: true,
})

const welcomeScreens = [
  {
    sort_order: 0,
    image: '//platform.example/pictures/walk.svg',
    image_description: 'People walking along the harbour',
    header: 'Walk with us',
    body: 'On May 15 we walk for better care close to home. Thank you for being part of it.',
    external_url: 'https://charity.example/why-we-walk',
    button_text: 'Why we walk',
  },
  {
    sort_order: 1,
    image: '//platform.example/pictures/give.svg',
    image_description: 'A message, and a heart in answer',
    header: 'Ask and thank',
    body: 'Send your page to friends and family, and thank those who give, all from this app.',
    external_url: null,
    button_text: '',
  },
]

export const homeReplies = [
  http.get('*/pictures/:name', ({ params }) =>
    HttpResponse.text(pictures[`./pictures/${params.name}`], {
      headers: { 'content-type': 'image/svg+xml' },
    }),
  ),

  http.get('*/mobiles/:edition/getWelcomeScreens', () =>
    HttpResponse.json({ data: welcomeScreens }),
  ),
  http.get('*/mobiles/:edition/getWelcomeScreensNotInitial', () => HttpResponse.json({ data: [] })),

  http.get('*/mobiles/:edition/myEventInfo', () => {
    const { name, display_name, date } = demo.event
    return HttpResponse.json({ data: { name, display_name, date, event_url: ':event_url' } })
  }),
  http.get('*/mobiles/:edition/checkProcessingEnabled', () =>
    HttpResponse.json({
      enabled: true,
      cash_gifts_enabled: true,
      email: 'events@charity.example',
      email_subject: 'A question about my event',
      email_body: '',
    }),
  ),
  http.get('*/mobiles/:edition/getFacebookFundraiser', () =>
    HttpResponse.json({ success: true, fundraiser_url: 'https://www.facebook.com/donate/1' }),
  ),
  http.get('*/mobiles/:edition/getWhatsNext', () =>
    HttpResponse.json({
      display: true,
      header: 'Ask five friends',
      sub_header: 'Most people give when somebody they know asks them.',
      button_text: 'See how to ask',
      button_action: 'GOTOURL',
      go_to_url: 'https://charity.example/how-to-ask',
    }),
  ),
  http.get('*/mobiles/:edition/getRecentActivity', () =>
    HttpResponse.json({
      success: true,
      total_not_viewed: demo.notifications.filter(({ viewed }) => viewed === 0).length,
      activity_records: demo.notifications,
    }),
  ),
  http.get('*/mobiles/:edition/updateRecentActivityViewed', () => {
    for (const notification of demo.notifications) notification.viewed = 1
    return HttpResponse.json({ success: true })
  }),
]
