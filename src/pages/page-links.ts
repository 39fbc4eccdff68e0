import { closeModal, createOLMsg, displayMsgTwo } from '../core/dialogs'
import { all, type Content, draw, find, html } from '../core/drawing'
import { loadQuietly } from '../core/load-record'
import { PL } from '../core/pl'
import { address, ajaxRequest, hasFailed, type ServerReply, succeeded } from '../core/request'
import { text } from '../core/text'

/** The address of a fundraising page, and its last part, which people choose themselves. */
type PageLink = { url?: string; text?: string }

/** The kinds of pages that have such a link. */
const pages = {
  personal: {
    shortcut: 'Shortcut',
    anchors: '#home-view-my-page-url, #view-my-page-url',
    prompt: 'mobile_personal_page_update_url_prompt',
    save: 'updatePersonalPageURL',
  },
} as const
type Owner = keyof typeof pages

export const loadPersonalPageUrl = (): Promise<void> => loadLink('personal')
export const editPersonalPageURL = (): void => editLink('personal')
export const updatePersonalPageURL = (): Promise<void> => saveLink('personal')

async function loadLink(owner: Owner): Promise<void> {
  await loadQuietly<ServerReply<PageLink>>(`get${pages[owner].shortcut}`, ({ data }) =>
    keepLink(owner, data),
  )
}

/** Some fundraising back ends have no such link: then there is none to open or to change. */
function keepLink(owner: Owner, link?: PageLink | null): void {
  const { url, text: chosen = '' } = link ?? {}
  if (!url) return
  PL[`${owner}PageLink`] = url
  PL[`${owner}PageSubText`] = chosen
  const start = fixedStart(url, chosen)
  const [host, end] = [start.replace(/^\w+:\/\//, ''), url.slice(start.length)]
  for (const anchor of all(pages[owner].anchors)) {
    anchor.setAttribute('href', url)
    draw(anchor, html`<span>${host}</span><span>${end}</span>`)
  }
}

const fixedStart = (url: string, chosen: string) =>
  url.includes(chosen) ? url.slice(0, url.lastIndexOf(chosen)) : url

function editLink(owner: Owner): void {
  const url = PL[`${owner}PageLink`]
  const chosen = PL[`${owner}PageSubText`] ?? ''
  if (!url) return
  PL.gaTrackEvent('mobile pages', owner, 'customize link')
  const cancel = () => {
    PL.gaTrackEvent('mobile pages', owner, 'customize link update')
    closeModal()
  }
  createOLMsg({
    positionTop: true,
    title: text(pages[owner].prompt),
    content: html`<form>
      <label>
        <span id="mobile_${owner}_page_edit_url_start">${fixedStart(url, chosen)}</span>
        <input
          id="mobile_${owner}_page_edit"
          value=${chosen}
          maxlength="2083"
          autocomplete="off"
          autocorrect="off"
          autocapitalize="none"
          spellcheck="false"
        />
      </label>
      <div class="modal__buttons">
        <button id="modal_button_id0" class="btn" data-action=${pages[owner].save}>
          ${text('save_text')}
        </button>
        <button id="modal_button_id1" type="button" class="btn" @click=${cancel}>
          ${text('cancel_text')}
        </button>
      </div>
    </form>`,
    callback: focusField,
  })
}

/** The dialog closes once the link is changed; until then it keeps what was typed. */
async function saveLink(owner: Owner): Promise<void> {
  PL.gaTrackEvent('mobile pages', owner, 'customize link update')
  const field = find<HTMLInputElement>(`#mobile_${owner}_page_edit`)
  const chosen = field?.value.trim() ?? ''
  if (!/^[\w-]+$/.test(chosen)) return showProblem(text('mobile_personal_page_url_prompt'))

  const outcome = await ajaxRequest<ServerReply<PageLink>>({
    url: address(`update${pages[owner].shortcut}`),
    type: 'POST',
    data: { text: chosen, ajax: 1 },
    dataType: 'json',
    // The usual box for a missing network would take the dialog with it.
    silent: true,
    success(reply) {
      if (!succeeded(reply)) return showProblem(reply.message || text('error_desc_text'))
      keepLink(owner, reply.data)
      if (field?.isConnected) closeModal()
    },
  })
  if (hasFailed(outcome)) showProblem(text('time_out'), text('connection_error'))
}

const focusField = () => find('.form-box input')?.focus()

/** Lies over the dialog, where the link can be mended. */
function showProblem(message: Content, title = text('mobile_personal_page_error_title')): void {
  displayMsgTwo(message, title, text('ok_text'), focusField)
}
