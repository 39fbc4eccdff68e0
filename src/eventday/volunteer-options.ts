import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { find, showIf } from '../core/drawing'
import { type Page, whenNextPageIs } from '../core/pages'
import { currentPeriod } from '../core/period'
import { type Card, PL } from '../core/pl'
import { keepOnEventDayOffline, showFailure } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { text } from '../core/texts/text'
import { network } from '../device/network'
import { hasList, isVolunteer, readFile } from './offline-list'
import { syncForVolunteer, wouldDisturb } from './prepare-device'
import markup from './volunteer-options.html?raw'

/** Offers the options again every five seconds, as the network comes and goes. */
let networkTimer: ReturnType<typeof setInterval> | undefined

/** The page with what volunteers can do at the event, partly without a network. */
export const volunteerOptions: Page = {
  id: 'volunteer-event-day-options',
  markup,
  mayOpen: isVolunteer,
  beforeShow() {
    offerOptions()
    clearInterval(networkTimer)
    networkTimer = setInterval(offerOptions, 5000)
  },
  beforeHide: () => clearInterval(networkTimer),
}

/** Enables the options: some need the device's list, others the network. */
function offerOptions(): void {
  const isOnline = network.type !== 'none'
  const options = {
    resync_device: isOnline,
    scan_qr_code: hasList(),
    find_participant: hasList(),
    register_participant: isOnline,
  }
  for (const [name, isOffered] of Object.entries(options)) {
    const button = find<HTMLButtonElement>(`#volunteer_event_day_${name}`)
    if (button) button.disabled = !isOffered
  }
}

/** Loads the list of participants onto the device. */
export async function homePageStartEventDayCheckin(): Promise<void> {
  const period = currentPeriod()
  if (network.type === 'none') {
    displayMsg(
      text('no_internet_connection_message'),
      text('no_internet_connection_title'),
      text('ok_text'),
    )
  } else {
    const isReady = await showLoaderUntil(syncForVolunteer())
    // A failure isn't told to volunteers who are checking people in by now, or have another dialog open.
    if (!isReady && !period.aborted && !wouldDisturb()) showFailure()
  }
  offerOptions()
}

export function openCheckinOptions(): void {
  // Loads the list once the new page is open, because a busy indicator only shows on the page where it began.
  whenNextPageIs(volunteerOptions.id, async () => {
    // Without a network the list on the device has to do.
    if (!PL.admin_checkin_participants) await readFile()
    await homePageStartEventDayCheckin()
  })
  PL.changePage(`#${volunteerOptions.id}`)
}

/** Opens home. Without a network only the event-day pages work: a dialog says so, and people stay. */
export function leaveCheckinOptions(): void {
  if (!keepOnEventDayOffline()) PL.changePage('#home')
}

/** The card with which team captains load the list, to check in their team. */
export const eventDayPreparation: Card = {
  markup: `
    <section id="event_day_prep" class="stack hidden">
      <button class="btn ghost home_page_event_day_checkin_button" data-action="homePageStartEventDayCheckin"
        langId="home_page_event_day_checkin_button_text"></button>
    </section>`,
  prepare: () => showIf(PL.selfcheckin_volunteers && appCfg.team_captain, '#event_day_prep'),
  // Only the participant's record says who is a captain.
  needsParticipant: true,
}
