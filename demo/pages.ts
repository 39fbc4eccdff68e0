import { HttpResponse, http } from 'msw'
import { demo, form } from './state'

const shortcut = () => {
  const { page } = demo.registrations[demo.event.id]
  return { url: `https://walk.charity.example/${page}`, text: page }
}

export const pagesReplies = [
  http.get('*/mobiles/:edition/personalPagePhoto', () =>
    HttpResponse.json({ data: { photo_url: '//platform.example/pictures/ana.svg' } }),
  ),
  http.get('*/mobiles/:edition/getShortcut', () => HttpResponse.json({ data: shortcut() })),
  http.post('*/mobiles/:edition/updateShortcut', async ({ request }) => {
    const { text } = await form(request)
    if (text === 'taken') return HttpResponse.json({ message: 'Somebody else has this address.' })
    demo.registrations[demo.event.id].page = text
    return HttpResponse.json({ success: true, data: shortcut() })
  }),
  http.get('*/mobiles/:edition/updateTeamPageHtml', () => {
    const { team } = demo.registrations[demo.event.id]
    return HttpResponse.json(team ? { data: { team_name: team.name, content: '' } } : {})
  }),
]
