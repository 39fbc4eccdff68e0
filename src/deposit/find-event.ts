import { appCfg } from '../core/config'
import { draw, fieldValue, html } from '../core/drawing'
import { isKylmarEdition } from '../core/edition/editions'
import type { Page } from '../core/pages'
import { check as checkForm } from '../core/parts/forms'
import { PL } from '../core/pl'
import { text, textOf } from '../core/texts/text'
import { tellLostDeposit } from './capture'
import { dayOf } from './chosen-event'
import { canContinue, dropSentDeposit } from './course'
import type { DonationFormHit, EventSearchHit } from './credit'
import { deposit, isStaff, noCredit } from './deposit'
import { openDeposit } from './deposit-pages'
import { goOnWithCredit } from './find-donor'
import { loadCheckHelpContent } from './help'
import { reportUnlessEnter } from './pressed'
import { staffCategory, staffCategoryNbsp } from './report'
import { searchPlace, staffSearch } from './search'
import { searchField } from './search-field'

const report = (label: string, category = staffCategoryNbsp) =>
  PL.gaTrackEvent(category, 'home', label)

const events = staffSearch<EventSearchHit>({
  table: 'mobile_check_deposit_admin_find_event_table_1',
  endpoint: 'getEventsByName',
  columns: [
    {
      label: 'mobile_check_deposit_admin_find_event_header_1',
      value: ({ name }) => textOf(name ?? ''),
    },
    {
      label: 'mobile_check_deposit_admin_find_event_header_2',
      value: dayOf,
      sortValue: ({ date }) => date,
    },
  ],
  longPressDialog: {
    title: 'mobile_check_deposit_admin_find_event_details',
    gaLabel: 'tap and hold for event info lightbox',
    lines: (event) => [textOf(event.name ?? ''), dayOf(event)],
  },
  chooseLabel: 'staff_select_event',
  choose(event) {
    report('event action arrow', staffCategory)
    deposit().credit = { ...noCredit(), event }
    PL.changePage('#check-deposit-admin-find-participant')
  },
  nothingFound: 'mobile_check_deposit_admin_find_event_none',
  report: ['home', 'no results error'],
})

const donationForms = staffSearch<DonationFormHit>({
  table: 'mobile_check_deposit_admin_find_event_table_2',
  endpoint: 'getDonationForms',
  columns: [
    {
      label: 'mobile_check_deposit_admin_find_event_don_header_1',
      value: ({ title }) => textOf(title ?? ''),
    },
  ],
  chooseLabel: 'staff_select_form',
  choose(form) {
    // Odd, but kept: analytics has the same label for donation forms as for events.
    report('event action arrow', staffCategory)
    deposit().credit = { ...noCredit(), form }
    goOnWithCredit()
  },
  nothingFound: 'mobile_check_deposit_admin_find_event_none',
  report: ['home', 'no results error'],
})

/** The start page of staff, on which they look for the event or donation form that gets the credit. */
export const findEventPage: Page = {
  id: 'check-deposit-admin-find-event',
  mayOpen: isStaff,
  markup: `
    <h1 langId="mobile_check_deposit_admin_find_event_title"></h1>
    <p id="check_deposit_find_event_subtitle" class="sub"></p>
    <form id="check_deposit_find_event" class="card" role="search" novalidate></form>
    ${searchPlace('mobile_check_deposit_admin_find_event_table_1')}
    ${searchPlace('mobile_check_deposit_admin_find_event_table_2')}`,
  beforeShow() {
    // The help page of the deposit only shows what was loaded before.
    loadCheckHelpContent()
    // Staff who have begun a deposit return to it.
    if (canContinue()) {
      openDeposit()
    } else {
      dropSentDeposit()
      deposit().credit = noCredit()
    }
    drawSearch()
  },
  // The deposit is lost if the phone ends the app while staff photograph a check.
  show: tellLostDeposit,
}

/** What staff are looking for; "p2p" (peer to peer) stands for events with participants. */
let sought: 'donation_form' | 'p2p_event' = 'donation_form'

/** Whether donation forms are offered; the Kylmar editions only credit events. */
const offersForms = () => appCfg.admin_check_general_donations && !isKylmarEdition()
const seeksForm = () => offersForms() && sought === 'donation_form'

function drawSearch(): void {
  events.clear()
  donationForms.clear()
  const general = offersForms() ? '_general_dons' : ''
  draw(
    '#check_deposit_find_event_subtitle',
    text(`mobile_check_deposit_admin_find_event_subtitle${general}`),
  )
  draw(
    '#check_deposit_find_event',
    html`
      ${
        offersForms()
          ? html`<div class="tabs" role="group">
              ${choice('donation_form', 'donation')} ${choice('p2p_event', 'p2p')}
            </div>`
          : ''
      }
      <h2>${text(`mobile_check_deposit_admin_find_event_${seeksForm() ? 'donation_title' : 'label_title'}`)}</h2>
      ${searchField(
        {
          id: 'check_deposit_find_event_name',
          label: `mobile_check_deposit_admin_find_event_${seeksForm() ? 'donation_label' : 'label'}`,
          name: 'event name search box',
        },
        report,
      )}
      <button class="btn" data-action="searchEventOrForm">
        ${text('mobile_check_deposit_admin_find_event_button')}
      </button>`,
  )
}

const choice = (kind: typeof sought, label: 'donation' | 'p2p') =>
  html`<button type="button" id="mobile_check_deposit_admin_find_event_radio_${kind}"
    aria-pressed=${String(sought === kind)} data-action="chooseCreditKind"
    data-args=${JSON.stringify([kind])}>
    ${text(`mobile_check_deposit_admin_find_event_radio_${label}`)}
  </button>`

export function chooseCreditKind(kind: typeof sought): void {
  sought = kind
  drawSearch()
}

export function searchEventOrForm(): void {
  // Analytics counts taps on the button, but not Enter in the field.
  reportUnlessEnter(() => report('event name search button'))
  const field = '#check_deposit_find_event_name'
  const name = fieldValue(field)
  const message = 'mobile_check_deposit_admin_find_event_missing'
  if (!checkForm([{ field, isBroken: name === '', message }], { title: 'notice' })) return
  if (seeksForm()) donationForms.find({ donationform: name })
  else events.find({ eventname: name })
}
