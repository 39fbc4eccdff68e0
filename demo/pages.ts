import { HttpResponse, http } from 'msw'
import type { DemoRoom } from './settings'
import { demo, form, perRegistration } from './state'

const page = perRegistration(() => {
  const { first_name, last_name } = demo.person
  const name = `${first_name}-${last_name}`.toLowerCase()
  const addresses: Record<string, string> = { '2701': name, '2702': `${name}-runs` }
  return { address: addresses[demo.event.id] ?? `${name}-${demo.event.id}` }
})

export const shortcut = () => {
  const { address } = page()
  return { url: `https://walk.charity.example/${address}`, text: address }
}

const replies = [
  http.get('*/mobiles/:edition/personalPagePhoto', () =>
    HttpResponse.json({
      data: { photo_url: `//platform.example/pictures/${demo.person.picture}` },
    }),
  ),
  http.get('*/mobiles/:edition/getShortcut', () => HttpResponse.json({ data: shortcut() })),
  http.post('*/mobiles/:edition/updateShortcut', async ({ request }) => {
    const { text } = await form(request)
    if (text === 'taken') return HttpResponse.json({ message: 'Somebody else has this address.' })
    page().address = text
    return HttpResponse.json({ success: true, data: shortcut() })
  }),
  http.get('*/mobiles/:edition/updateTeamPageHtml', () => {
    const { team } = demo.registration
    return HttpResponse.json(team ? { data: { team_name: team.name, content: '' } } : {})
  }),
]

export const pages: DemoRoom = { replies }
