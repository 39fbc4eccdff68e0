import { createOLMsg } from '../core/dialogs/dialogs'
import { all, draw, fieldValue, html } from '../core/drawing'
import { safeLink } from '../core/links/links'
import { PL } from '../core/pl'
import { reasonOf } from '../core/server/refusal'
import {
  address,
  dropOlderAnswers,
  fetchReply,
  type Outcome,
  type ServerReply,
  succeeded,
} from '../core/server/request'
import { text } from '../core/texts/text'
import { saveTyped } from './dialog-field'
import { type Owner, report } from './owners'

/** The address of a fundraising page, and its last part, which people can choose. */
type PageLink = { url?: string; text?: string }

/** The names of each link at the platform and in the markup, and its texts. */
const pages = {
  personal: {
    shortcut: 'Shortcut',
    anchors: '#home-view-my-page-url, #view-my-page-url',
    prompt: 'mobile_personal_page_update_url_prompt',
    button: 'save_text',
  },
  team: {
    shortcut: 'TeamShortcut',
    anchors: '#view-team-page-url',
    prompt: 'mobile_base_pages_update_team_url_prompt',
    button: 'save_text',
  },
  company: {
    shortcut: 'CompanyShortcut',
    anchors: '#view-company-page-url',
    prompt: 'mobile_base_pages_update_company_url_prompt',
    // Odd, but kept: the others have "Save".
    button: 'ok_text',
  },
} as const

export const loadPersonalPageUrl = async (): Promise<void> => void (await loadLink('personal'))

export async function loadLink(owner: Owner): Promise<Outcome> {
  const { shortcut } = pages[owner]
  const options = { silent: true, onlyLatest: shortcut }
  const url = address(`get${shortcut}`)
  const { reply, outcome } = await fetchReply<ServerReply<PageLink>>(url, options)
  const former = PL[`${owner}PageLink`]
  keepLink(owner, reply?.data)
  // The texts for sharing contain the link, which may have been changed on the web site. After a change in the
  // app `saveTyped` renews them.
  if (former && former !== PL[`${owner}PageLink`]) PL.renewTexts()
  return outcome
}

/** Stores and shows a link. Without one, as with some back ends, people can't open or change it. */
function keepLink(owner: Owner, link?: PageLink | null): void {
  const { url, text: chosen = '' } = link ?? {}
  if (!url) return
  PL[`${owner}PageLink`] = url
  PL[`${owner}PageSubText`] = chosen
  const start = fixedStart(url, chosen)
  for (const anchor of all(pages[owner].anchors)) {
    if (anchor.matches('a')) anchor.setAttribute('href', safeLink(url) ?? '')
    draw(anchor, html`<span>${start}</span><span>${url.slice(start.length)}</span>`)
  }
}

/** The link without its last part, which people can choose. */
const fixedStart = (url: string, chosen: string) =>
  url.includes(chosen) ? url.slice(0, url.lastIndexOf(chosen)) : url

export function editPageLink(owner: Owner): void {
  const url = PL[`${owner}PageLink`]
  const chosen = PL[`${owner}PageSubText`] ?? ''
  if (!url) return
  report(owner, 'customize link')
  createOLMsg({
    positionTop: true,
    title: text(pages[owner].prompt),
    content: html`<form>
      <label>
        <span id="mobile_${owner}_page_edit_url_start">${fixedStart(url, chosen)}</span>
        <input
          id="mobile_${owner}_page_edit"
          .value=${chosen}
          maxlength="2083"
          autocomplete="off"
          autocorrect="off"
          autocapitalize="none"
          spellcheck="false"
        />
      </label>
    </form>`,
    buttons: [
      { id: 'modal_button_id0', text: text(pages[owner].button), act: () => saveLink(owner) },
      {
        id: 'modal_button_id1',
        text: text('cancel_text'),
        // Odd, but kept: analytics has the same event for both buttons.
        onclick: () => report(owner, 'customize link update'),
      },
    ],
  })
}

async function saveLink(owner: Owner): Promise<void> {
  report(owner, 'customize link update')
  const chosen = fieldValue(`#mobile_${owner}_page_edit`)
  const { isTaken, reply } = await saveTyped<ServerReply<PageLink>>({
    endpoint: `update${pages[owner].shortcut}`,
    data: { text: chosen },
    problem: !/^[\w-]+$/.test(chosen) && 'mobile_personal_page_url_prompt',
    isTaken: succeeded,
    explain: (reply) => reasonOf(reply) || text('error_desc_text'),
    reload: () => loadLink(owner),
  })
  if (!isTaken) return
  dropOlderAnswers(pages[owner].shortcut)
  keepLink(owner, reply?.data)
}
