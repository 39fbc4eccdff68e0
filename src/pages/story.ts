import { draw, find, isShown, showIf } from '../core/drawing'
import { backEnd, backEndCan } from '../core/edition/back-end'
import { failureNotice } from '../core/parts/notice'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import {
  address,
  becomeLatest,
  dropOlderAnswers,
  fetchReply,
  type Outcome,
  type ServerReply,
  succeeded,
} from '../core/server/request'
import { cleaned } from '../core/texts/outside-markup'
import { text } from '../core/texts/text'
import { pause } from '../core/time'
import { showCompanyName, showTeamName } from './names'
import { type Owner, pageNames, storyIds } from './owners'
import { loadLink, loadPersonalPageUrl } from './page-links'
import { loadPhoto } from './page-photos'

/** The platform's record of a page. */
export type PageContent = {
  /** The story for display, and `content_text` for the editor. */
  content?: string | null
  content_text?: string | null
  team_name?: string
  company_name?: string
}
/** For members who aren't captain, the record of the team or company is in a second `data` within the first. */
type PageReply = ServerReply<PageContent & { data?: PageContent }>

type Story = {
  /** Return the names of the endpoints that load and save the story. */
  load(): string
  save(): string
  /** Whether the platform has taken a story, which it says differently for each owner. */
  isSaved(reply?: ServerReply | null): boolean
  /** The loaded record of the page. */
  kept(): PageContent | undefined
  keep(page: PageContent): void
  editor: 'page_text_editor' | 'page_text_editor_team' | 'page_text_editor_company'
}

/** The endpoint that loads and saves a story; its name depends on whether stories have markup. */
const endpoint = (name: string) => () => (backEndCan('keepMarkup') ? `${name}Html` : name)

export const stories: Record<Owner, Story> = {
  personal: {
    load: endpoint('updateMyPage'),
    save: endpoint('updateMyPage'),
    isSaved: succeeded,
    kept: () => (PL.responses.personal as PageReply | undefined)?.data,
    keep(data) {
      PL.responses.personal = { data }
    },
    editor: 'page_text_editor',
  },
  team: {
    load: endpoint('updateTeamPage'),
    save: endpoint('updateTeamPage'),
    isSaved: (reply) => reply?.status === 'Success',
    kept: () => PL.teamInfo,
    keep(page) {
      PL.teamInfo = page
      showTeamName(page.team_name)
    },
    editor: 'page_text_editor_team',
  },
  company: {
    // Companies' stories are loaded by this call alone, with or without markup.
    load: () => 'getCompanyPageHtml',
    save: endpoint('updateCompanyPage'),
    isSaved: (reply) => reply?.status === 'Success',
    kept: () => PL.companyInfo,
    keep(page) {
      PL.companyInfo = page
      showCompanyName(page.company_name)
    },
    editor: 'page_text_editor_company',
  },
}

/** Shows a saved story at once, since loading it again may fail. */
export function keepSaved(owner: Owner, content_text: string, content: string): void {
  dropOlderAnswers(`${owner} story`)
  keepStory(owner, { ...stories[owner].kept(), content, content_text })
}

/** Loads a page's story, photo and link. Odd, but kept: the personal link waits for the story. */
export function loadPage(owner: Owner): Promise<Outcome[]> {
  // With DonorDrive behind the event, people can't choose a link for the team's page.
  const hasLink = owner === 'company' || (owner === 'team' && backEnd() !== 'DonorDriveClass')
  const loads = [loadStory(owner), loadPhoto(owner)]
  return Promise.all(hasLink ? [...loads, loadLink(owner)] : loads)
}

export const getPersonalPage = (): Promise<Outcome> => loadStory('personal')
/** Loads the team's story, and its name for home. */
export const loadTeamPage = (): Promise<Outcome> => loadStory('team')
export const loadCompanyPage = (): Promise<Outcome> => loadStory('company')

export async function loadStory(owner: Owner): Promise<Outcome> {
  const { load, kept } = stories[owner]
  const period = currentPeriod()
  // This back end returns the old story for a moment after a change.
  if (owner === 'personal' && backEnd() === 'DonorDriveClass') await pause(750)
  if (period.aborted) return 'dropped'
  const hasSameName = becomeLatest(`${owner} name`)
  const options = { silent: true, onlyLatest: `${owner} story` }
  const { reply, outcome } = await fetchReply<PageReply>(address(load()), options)
  // The name was changed meanwhile, so the reply has the old one.
  if (reply && !hasSameName()) return loadStory(owner)
  if (reply?.data) {
    keepStory(owner, reply.data.data ?? reply.data)
    if (owner === 'personal') loadPersonalPageUrl()
  }
  if (outcome !== 'dropped' && !kept()) offerRetry(owner)
  return outcome
}

function keepStory(owner: Owner, page: PageContent): void {
  const { kept, keep, editor } = stories[owner]
  const former = writtenIn(kept())
  keep(page)
  const view = `#view-${pageNames[owner]}-text`
  draw(view, cleaned(page.content ?? ''))
  showIf(Boolean(page.content), view)
  const section = find(`#${storyIds(owner).editor}`)
  // An open editor without changes gets the new story, or people would edit the old one.
  if (section && isShown(section) && !section.dataset.entry && former !== writtenIn(page)) {
    PL[editor]?.open(writtenIn(page))
  }
}

/** The story for the editor. */
export const writtenIn = (page?: PageContent): string => page?.content_text ?? page?.content ?? ''

function offerRetry(owner: Owner): void {
  const retry = () => {
    draw(`#view-${pageNames[owner]}-text`, text('loading_text'))
    loadPage(owner)
  }
  draw(`#view-${pageNames[owner]}-text`, failureNotice(retry))
}
