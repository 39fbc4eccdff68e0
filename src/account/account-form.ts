import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { draw, find, hide, nothing, show } from '../core/drawing'
import { currentPage } from '../core/pages'
import { emptyForm } from '../core/parts/forms'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { hasSessionEnded } from '../core/server/expired-session'
import { showLoaderUntil } from '../core/server/loader'
import {
  address,
  ajaxRequest,
  fetchReply,
  isRecord,
  type ServerReply,
} from '../core/server/request'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'

/** What the participant's record holds of the person, as far as the account pages show it. */
type AccountRecord = {
  first_name?: string
  last_name?: string
  email?: string
  mobile_phone?: string
  address?: Partial<Record<'street1' | 'street2' | 'city' | 'state' | 'zip' | 'country', string>>
}

const name = /^[\p{L}\p{M}\d\s'‘’.-]+$/u
export const isName = (value: string) => name.test(value)

let latestVisit = 0

/**
 * Fills the form of a page. Until the record is there, nothing can be typed or saved: what the form
 * lacks would be erased, and what was typed would be overwritten.
 */
export async function loadAccountRecord(
  page: string,
  fill: (record: AccountRecord) => void,
): Promise<void> {
  const visit = ++latestVisit
  emptyForm(page)
  show(`#${page} form`)
  draw(`#${page} .record-notice`, loadingNotice())
  rest(page, true)

  const url = address('getUserInfo', { event_esid: appCfg.event_esid })
  const { reply, outcome } = await fetchReply<AccountRecord & ServerReply>(url, { silent: true })
  const record = reply && isRecord(reply) ? reply : undefined
  if (visit !== latestVisit || outcome === 'dropped') return

  rest(page, false)
  draw(`#${page} .record-notice`, nothing)
  if (record) {
    PL.getUserInfoFirstName = record.first_name ?? ''
    fill(record)
  } else {
    hide(`#${page} form`)
    draw(
      `#${page} .record-notice`,
      failureNotice(() => loadAccountRecord(page, fill)),
    )
  }
}

function rest(page: string, isResting: boolean): void {
  const form = find(`#${page} form`)
  if (!form) return
  form.inert = isResting
  form.ariaBusy = isResting ? 'true' : null
}

/** What would be typed before the answer comes would be lost with it. */
export async function save(
  endpoint: string,
  data: Record<string, string>,
  problem: { title: TextKey; message: TextKey },
  onSaved: () => void,
): Promise<void> {
  const [page, visit] = [currentPage(), latestVisit]
  const request = {
    url: address(endpoint),
    type: 'POST',
    data,
    dataType: 'json',
    success(reply: ServerReply & { updateStatus?: string }) {
      if (reply.updateStatus === 'success') return onSaved()
      if (hasSessionEnded(reply)) return
      displayMsg(text(problem.message), text(problem.title), text('ok_text'))
    },
    error: () => failureBox(),
  } as const
  rest(page, true)
  await showLoaderUntil(ajaxRequest(request))
  if (visit === latestVisit) rest(page, false)
}

export function cancelAccountForm(label: string): void {
  PL.gaTrackEvent('mobile settings', 'my account', label)
  PL.changePage('#my-account')
}
