import { appCfg } from '../core/config'
import { draw, find, hide, nothing, show } from '../core/drawing'
import { currentPage } from '../core/pages'
import { discardForm, emptyForm, isHeld } from '../core/parts/entry'
import { block, check, type Rule } from '../core/parts/forms'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { address, fetchReply, isRefused, type ServerReply } from '../core/server/request'
import { save, toPlatform } from '../core/server/save'
import { fullName } from '../core/texts/full-name'
import { plain, text } from '../core/texts/text'
import { mySaveSuccess } from './my-save-success'

/** The part of the participant's record that the account pages show. */
type AccountRecord = {
  first_name?: string
  last_name?: string
  email?: string
  mobile_phone?: string
  address?: Partial<Record<'street1' | 'street2' | 'city' | 'state' | 'zip' | 'country', string>>
}

const name = /^[\p{L}\p{M}\d\s'‘’.-]+$/u
export const isName = (value: string) => name.test(value)

type Kind = 'personal_info' | 'address'

/** The rules about missing and too long values, and those about wrong characters. */
export type AccountRules = { missingOrLong: Rule[]; characters: Rule[] }

export function checkAccountForm(kind: Kind, { missingOrLong, characters }: AccountRules): boolean {
  // Odd, but kept: the dialog has "OK" if only characters are wrong, and otherwise "Close".
  const button = missingOrLong.some(({ isBroken }) => isBroken) ? 'close_text' : 'ok_text'
  return check([...missingOrLong, ...characters], {
    title: `mobile_my_${kind}_invalid_data`,
    button,
  })
}

/**
 * Fills a page's form from the participant's record. The form is blocked until the record has loaded: saving it
 * earlier would erase the missing values, and the record would overwrite what people type.
 */
export async function loadAccountRecord(
  page: string,
  fill: (record: AccountRecord) => void,
): Promise<void> {
  const form = `#${page} form`
  const openForm = find(`#${page}:not(.hidden) form:not(.hidden)`)
  // An entry that is being sent, or wasn't taken, is newer than the record.
  if (isHeld(page)) return
  const url = address('getUserInfo', { event_esid: appCfg.event_esid })
  // A blocked form is already loading, but its request may hang after the phone has slept. The answer to a second
  // request unblocks the form, too: see `newest-answer.ts`.
  if (openForm?.inert) return void fetchReply(url, { silent: true })
  const unblock = block(form)
  // `shell/returns.ts` calls this for an open form in which nothing has been typed: that form stays visible.
  if (!openForm) {
    emptyForm(page)
    hide(form)
    draw(`#${page} .record-notice`, loadingNotice())
  }

  const { reply, outcome } = await fetchReply<AccountRecord & ServerReply>(url, {
    silent: true,
    onlyLatest: 'account record',
  })
  unblock()
  if (outcome === 'dropped') return
  const record = reply && !isRefused(reply) ? reply : undefined

  const retry = () => loadAccountRecord(page, fill)
  draw(`#${page} .record-notice`, record ? nothing : failureNotice(retry))
  if (!record) return hide(form)
  PL.getUserInfoFirstName = record.first_name ?? ''
  fill(record)
  show(form)
}

/** Saves a page's form, and then opens the page that confirms it. */
export async function saveAccount(
  { page, kind, endpoint }: { page: string; kind: Kind; endpoint: string },
  values: Record<string, string>,
): Promise<void> {
  const { isTaken, isHere } = await save<ServerReply & { updateStatus?: string }>({
    name: plain(`mobile_my_${kind}_title`),
    from: `#${page} form`,
    send: toPlatform(address(endpoint), {
      data: values,
      isTaken: (reply) => reply?.updateStatus === 'success',
    }),
    title: `mobile_my_${kind}_error`,
    explain: () => text(`mobile_my_${kind}_save_error`),
  })
  if (!isTaken) return
  // Home loads a new name itself, but people may go on to their fundraising page.
  if (kind === 'personal_info') {
    PL.getUserInfoFirstName = values.first_name
    draw('.user_first_last_name', fullName(values))
    // Home has already asked for the community's user, who still has the former name.
    PL.askingChannels = undefined
  }
  // The texts of e-mails contain the person's name.
  PL.renewTexts()
  mySaveSuccess(kind, isHere)
}

export function cancelAccountForm(label: string): void {
  PL.gaTrackEvent('mobile settings', 'my account', label)
  discardForm(currentPage())
  PL.changePage('#my-account')
}
