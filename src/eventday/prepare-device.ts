import { appCfg } from '../core/config'
import { unfinishedDialogs } from '../core/dialogs/dialog-box'
import { createOLMbox, displayMsg } from '../core/dialogs/dialogs'
import { draw, html, isShown } from '../core/drawing'
import { currentPage } from '../core/pages'
import { deviceIdentity } from '../core/server/device-identity'
import { address, fetchReply, type ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'
import { findParticipant } from './find-participant'
import { isStored } from './offline-list'
import { syncParticipants } from './sync'
import { displayVolunteerCheckinLogic } from './volunteer-status'

/** Syncs the list of participants for a volunteer, then tells them and the platform that the device is ready. */
export async function syncForVolunteer(): Promise<boolean> {
  const isSynced = await syncParticipants()
  if (!isSynced) return false
  const isReady = await isStored()
  if (!wouldDisturb()) {
    if (isReady) tellReady()
    else displayMsg(text('volunteer_list_unkept'), text('notice'), text('ok_text'))
  }
  if (isReady) reportSync()
  return true
}

async function reportSync(): Promise<void> {
  const { user_esid, event_esid } = appCfg
  const device_id = deviceIdentity().uuid
  const url = address('volunteerSetSync', { device_id, user_esid, event_esid })
  type Reply = ServerReply & { volunteer_checkin_pre_event_last_sync?: string }
  const { outcome, reply } = await fetchReply<Reply>(url, { silent: true })
  if (outcome === 'dropped') return
  const last = reply?.volunteer_checkin_pre_event_last_sync ?? ''
  if (reply?.status === 'success') draw('.volunteer_last_sync', last)
  // Loads the volunteer's status again, so that the device also stores the new time of the last sync.
  displayVolunteerCheckinLogic()
}

/** Whether a dialog would disturb: the volunteer is checking people in, or has another dialog open. */
export const wouldDisturb = (): boolean =>
  currentPage() === findParticipant.id || unfinishedDialogs().length > 0

/** Says that the device is ready, in one dialog even after several syncs. */
function tellReady(): void {
  if (isShown('.ready-box')) return
  const texts = 'home_page_event_day_checkin_modal'
  createOLMbox({
    className: 'ready-box',
    role: 'alertdialog',
    focus: 'title',
    // Screen readers and keyboards don't get the button in the corner, since the one below does the same.
    closeByPointerOnly: true,
    title: text(`${texts}_title`),
    image: html`<i class="icon-circle-check"></i>`,
    message: text(`${texts}_description`),
    buttons: [{ text: text(`${texts}_button_text`) }],
    onlyTells: true,
  })
}
