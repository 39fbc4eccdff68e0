import { HttpResponse, http, type PathParams } from 'msw'
import { inLanguageOf, type Words } from './language'
import { pagePhotos } from './photos'
import type { DemoRoom } from './settings'
import { demo, form, perRegistration } from './state'
import { companyStory, stories, teamStory } from './stories'

type Owner = 'personal' | 'team' | 'company'

/** The end of a page's address, and its story. One that people save is kept as `en`, and shows in French, too. */
type PageRecord = { address: string; story: Words }

const asAddress = (name: string) => name.toLowerCase().replaceAll(' ', '-')

const pagesOf = perRegistration((): Record<Owner, PageRecord> => {
  const { team, company } = demo.registration
  const { first_name, last_name } = demo.person
  const name = asAddress(`${first_name} ${last_name}`)
  // Two events have addresses as people choose them, the others end in the event's id.
  const addresses: Record<string, string> = { '2701': name, '2702': `${name}-runs` }
  return {
    personal: {
      address: addresses[demo.event.id] ?? `${name}-${demo.event.id}`,
      story: stories[`${demo.event.id}-${demo.user}`] ?? { en: '' },
    },
    team: { address: asAddress(team?.name ?? ''), story: teamStory(team?.name ?? '') },
    company: { address: asAddress(company?.name ?? ''), story: companyStory(company?.name ?? '') },
  }
})

const shortcutOf = (owner: Owner) => {
  const { address } = pagesOf()[owner]
  return { url: `https://walk.charity.example/${address}`, text: address }
}
export const shortcut = () => shortcutOf('personal')

/** Returns a story for the page and for the editor. Only a story without markup differs, in its line breaks. */
function content(owner: Owner, edition: unknown) {
  const story = inLanguageOf(edition, pagesOf()[owner].story)
  const isPlain = !/<\w/.test(story)
  return { content: isPlain ? story.replaceAll('\n', '<br>') : story, content_text: story }
}

type Call = { request: Request; params: PathParams }

const readStory =
  (owner: Owner) =>
  ({ params }: Call) => {
    const { team, company } = demo.registration
    if ((owner === 'team' && !team) || (owner === 'company' && !company)) {
      return HttpResponse.json({})
    }
    const names = { team_name: team?.name, company_name: company?.name }
    const page = { ...content(owner, params.edition), ...names }
    const looksAfter = { personal: true, team: team?.captain, company: company?.coordinator }
    // The platform wraps the page once more for people who can only read it.
    return HttpResponse.json({ data: looksAfter[owner] ? page : { data: page } })
  }

const saveStory =
  (owner: Owner) =>
  async ({ request }: Call) => {
    const { content } = await form(request)
    pagesOf()[owner].story = { en: content }
    return HttpResponse.json(owner === 'personal' ? { success: true } : { status: 'Success' })
  }

const readLink = (owner: Owner) => () => HttpResponse.json({ data: shortcutOf(owner) })

const saveLink =
  (owner: Owner) =>
  async ({ request }: Call) => {
    const { text } = await form(request)
    if (text === 'taken') return HttpResponse.json({ message: 'Somebody else has this address.' })
    pagesOf()[owner].address = text
    return HttpResponse.json({ success: true, data: shortcutOf(owner) })
  }

const photo = (owner: Owner) => () =>
  HttpResponse.json({ data: { photo_url: `//platform.example/${pagePhotos()[owner]}` } })

/** Stories with and without markup have separate endpoints, with the same replies. */
const storyReplies = (endpoint: string, owner: Owner) =>
  ['', 'Html'].flatMap((ending) => [
    http.get(`*/mobiles/:edition/${endpoint}${ending}`, readStory(owner)),
    http.post(`*/mobiles/:edition/${endpoint}${ending}`, saveStory(owner)),
  ])

const nameIsTaken = { status: 'failed', code: '2630' }

const replies = [
  ...storyReplies('updateMyPage', 'personal'),
  ...storyReplies('updateTeamPage', 'team'),
  ...storyReplies('updateCompanyPage', 'company'),
  // Companies' stories are saved by the calls above, but loaded by one of their own.
  http.get('*/mobiles/:edition/getCompanyPageHtml', readStory('company')),
  http.get('*/mobiles/:edition/personalPagePhoto', photo('personal')),
  http.get('*/mobiles/:edition/teamPagePhoto', photo('team')),
  http.get('*/mobiles/:edition/companyPagePhoto', photo('company')),
  http.get('*/mobiles/:edition/getShortcut', readLink('personal')),
  http.get('*/mobiles/:edition/getTeamShortcut', readLink('team')),
  http.get('*/mobiles/:edition/getCompanyShortcut', readLink('company')),
  http.post('*/mobiles/:edition/updateShortcut', saveLink('personal')),
  http.post('*/mobiles/:edition/updateTeamShortcut', saveLink('team')),
  http.post('*/mobiles/:edition/updateCompanyShortcut', saveLink('company')),
  http.post('*/mobiles/:edition/updateTeamName', async ({ request }) => {
    const { teamName } = await form(request)
    if (teamName === 'Taken') return HttpResponse.json(nameIsTaken)
    if (demo.registration.team) demo.registration.team.name = teamName
    return HttpResponse.json({ status: 'success' })
  }),
  http.post('*/mobiles/:edition/updateCompanyName', async ({ request }) => {
    const { companyName } = await form(request)
    if (companyName === 'Taken') return HttpResponse.json(nameIsTaken)
    if (demo.registration.company) demo.registration.company.name = companyName
    return HttpResponse.json({ status: 'success' })
  }),
]

export const pages: DemoRoom = {
  replies,
  links: {
    all: {
      personal_page:
        'https://walk.charity.example/people/:user_esid?event=:event_esid&s=:sub_source',
      team_page: 'https://walk.charity.example/teams/:team_esid?event=:event_esid&s=:sub_source',
    },
  },
}
