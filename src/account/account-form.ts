import { appCfg } from '../core/config'
import { failureBox } from '../core/connection'
import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/request'

/** What the participant's record holds of the person, as far as the account pages show it. */
export type AccountRecord = {
  first_name?: string
  last_name?: string
  email?: string
  mobile_phone?: string
  address?: Partial<Record<'street1' | 'street2' | 'city' | 'state' | 'zip' | 'country', string>>
}

const name = /^[A-Za-z0-9\s'‘’-]+$/
export const isName = (value: string) => name.test(value)

export function loadAccountRecord(fill: (record: AccountRecord) => void): void {
  ajaxRequest<AccountRecord>({
    url: address('getUserInfo', { event_esid: appCfg.event_esid }),
    type: 'GET',
    dataType: 'json',
    success(record) {
      PL.getUserInfoFirstName = record.first_name ?? ''
      fill(record)
    },
    error: () => failureBox(),
  })
}

export function cancelAccountForm(label: string): void {
  PL.gaTrackEvent('mobile settings', 'my account', label)
  PL.changePage('#my-account')
}
