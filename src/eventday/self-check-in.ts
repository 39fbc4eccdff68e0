import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { locationAccess } from '../core/dialogs/permission'
import { type Content, draw, find, html, isShown, nothing } from '../core/drawing'
import { picture } from '../core/parts/picture'
import { foldTile, type Tile, unfoldTile } from '../core/parts/tile-folding'
import { currentPeriod, untilEnd, whilePeriod } from '../core/period'
import { type Card, PL } from '../core/pl'
import {
  address,
  dropOlderAnswers,
  fetchReply,
  type Outcome,
  type ServerReply,
  succeeded,
  tellPlatform,
} from '../core/server/request'
import { inTurn, save, toPlatform } from '../core/server/save'
import { dayIn } from '../core/texts/dates'
import { fullName } from '../core/texts/full-name'
import { labelFor, plain, text } from '../core/texts/text'
import { notifications } from '../device/notifications'
import { metresPerMile, type Position, position } from '../device/position'
import type { TextKey } from '../strings'
import { isCheckedIn } from './offline-list'
import './self-check-in.css'

export type SelfCheckinRegistration = {
  user_esid: string
  event_esid: string
  name: string
  last_name?: string
  checked_in: string | number
  /** The participant, a member of their team, or a child: "parent" means that a parent has registered the child. */
  type: 'self' | 'team' | 'parent'
}

type SelfCheckinDetails = ServerReply<{
  latitude?: number | string
  longitude?: number | string
  /** Local time: "2027-05-15 09:00:00". */
  event_date?: string | null
  team_captain?: string | number
  team_members?: SelfCheckinRegistration[] | null
  child_registrations?: SelfCheckinRegistration[] | null
  user_esid: string
  event_esid: string
  first_name: string
  last_name?: string
  checkin_time?: string | null
  prompted_time?: string | null
  /** The picture of the participant's code, which volunteers scan. */
  s3_url?: string
}>

const card = '#home_page_self_checkin'

/** The card at the top of home by which people near the start check in, on the day of the event. */
export const selfCheckin: Card = {
  markup: `
    <section id="home_page_self_checkin" class="card">
      <div class="head self_checkin_menu">
        <h2 langId="mobile_home_self_checkin_title"></h2>
        <button id="mobile_home_self_checkin_collapse" data-action="collapseSelfCheckin">
          <span class="icon-word" langId="mobile_home_self_checkin_collapse"></span> <i
            class="icon-chevron-up"></i></button>
        <button id="mobile_home_self_checkin_expand" class="hidden" data-action="expandSelfCheckin">
          <span class="icon-word" langId="mobile_home_self_checkin_expand"></span> <i
            class="icon-chevron-down"></i></button>
      </div>
      <div class="self_checkin_body">
        <div class="code"></div>
        <div class="self-check-in"></div>
      </div>
    </section>`,
  // Each visit of home decides anew whether the card shows, and for whom.
  begin() {
    isInside = false
    PL.show_self_checkin = false
    draw(`${card} .self-check-in`, [])
  },
  prepare: loadSelfCheckin,
}

const tile: Tile = {
  id: 'mobile_home_self_checkin',
  menu: '.self_checkin_menu',
  body: '.self_checkin_body',
  report: { tile: 'self check in tile', open: 'expand card', fold: 'collapse card' },
}

export const expandSelfCheckin = (): void => unfoldTile(tile)
export const collapseSelfCheckin = (): void => foldTile(tile)

let stopWatching = () => {}
/** Whether the participant is near the start. */
let isInside = false
let lastPlace: Position | undefined

/** Decides whether the card shows, first by the last known position. */
async function loadSelfCheckin(): Promise<void> {
  stopWatching()
  if (!PL.selfcheckin_enabled) return
  const period = currentPeriod()
  decideByLastPlace()
  await loadDetails()
  if (period.aborted) return
  // After a failed request `selfcheckin_display` still has the former value.
  if (!PL.selfcheckin_display) return hideSelfCheckin()
  if (isInside) showSelfCheckin()
  else decideByLastPlace()
  watchPosition()
}

/** The name of the requests for the details: an answer from before a check-in would undo it on the screen. */
const onlyLatest = 'self check-in'

async function loadDetails(): Promise<Outcome> {
  const url = address('getSelfCheckinDetails')
  const options = { silent: true, onlyLatest }
  const { outcome, reply } = await fetchReply<SelfCheckinDetails>(url, options)
  if (!reply) return outcome
  const { data } = reply
  PL.selfcheckin_latitude = Number(data?.latitude) || undefined
  PL.selfcheckin_longitude = Number(data?.longitude) || undefined
  const hasPlace = PL.selfcheckin_latitude !== undefined && PL.selfcheckin_longitude !== undefined
  PL.selfcheckin_display = succeeded(reply) && hasPlace && isToday(data?.event_date)
  if (!PL.selfcheckin_display || !data) return outcome
  PL.selfcheckin_prompted = Boolean(data.prompted_time)
  PL.all_checkin_registrations = registrations(data)
  drawCode(data)
  return outcome
}

/** Decides by the last known position: the phone may report no new one for minutes while people stand in a queue. */
function decideByLastPlace(): void {
  if (PL.selfcheckin_display && lastPlace) {
    toggleSelfCheckin(lastPlace.latitude, lastPlace.longitude)
  }
}

function isToday(date?: string | null): boolean {
  return dayIn((date ?? '').replace(' ', 'T')).toDateString() === new Date().toDateString()
}

function registrations(data: NonNullable<SelfCheckinDetails['data']>): SelfCheckinRegistration[] {
  const { team_members, child_registrations } = data
  const isCaptain = Number(data.team_captain) === 1
  const others = [
    ...((PL.selfcheckin_teammembers && isCaptain && team_members) || []),
    ...((PL.selfcheckin_parentregistrations && child_registrations) || []),
  ]
  const name = (one: SelfCheckinRegistration) => one.last_name ?? ''
  others.sort((one, other) => (name(one) < name(other) ? -1 : Number(name(one) > name(other))))
  const self: SelfCheckinRegistration = {
    user_esid: data.user_esid,
    event_esid: data.event_esid,
    name: fullName(data),
    checked_in: data.checkin_time ? '1' : '0',
    type: 'self',
  }
  return [self, ...others]
}

function drawCode({ s3_url, first_name }: NonNullable<SelfCheckinDetails['data']>): void {
  const words = text('mobile_home_self_checkin_details_text', {
    '<user_name>': first_name,
    '<event_name>': appCfg.event_name,
  })
  const code = html`<span id="self_checkin_qr_code">${picture(s3_url, plain('checkin_code'))}</span>`
  draw(`${card} .code`, html`${s3_url ? code : nothing}<p>${words}</p>`)
}

/** Follows the position until midnight, unless people sign out or change the event before. */
async function watchPosition(): Promise<void> {
  const access = await whilePeriod(locationAccess())
  if (access?.permission !== 'granted') return
  if (!access.isPrecise) tellRough()
  stopWatching()
  const notice = { title: appCfg.app_title, text: plain('mobile_home_self_checkin_title') }
  // The watch also runs in the background, since people may arrive with the phone in a pocket.
  const endWatch = position.watchInBackground(notice, (here) => {
    // An approximate position may be miles off.
    if ((here.accuracy ?? 0) > Number(PL.selfcheckin_radius) * metresPerMile) return
    lastPlace = here
    decideByLastPlace()
  })
  const forget = untilEnd(() => stopWatching())
  const midnight = setTimeout(() => stopWatching(), new Date().setHours(24, 0, 0, 0) - Date.now())
  stopWatching = () => {
    clearTimeout(midnight)
    forget()
    endWatch()
  }
}

function tellRough(): void {
  if (PL.toldRough) return
  PL.toldRough = true
  const message = text('checkin_needs_precise', { '<AppTitle>': appCfg.app_title })
  displayMsg(message, text('location_access_denied_title'), text('ok_text'))
}

/** Shows the card if the position is within the event's radius around the start, and hides it if not. */
export function toggleSelfCheckin(latitude: number, longitude: number): void {
  const { selfcheckin_latitude = 0, selfcheckin_longitude = 0 } = PL
  const miles = PL.distance(selfcheckin_latitude, selfcheckin_longitude, latitude, longitude)
  const isThere = miles <= Number(PL.selfcheckin_radius ?? 0)
  if (isThere === isInside) return
  isInside = isThere
  if (!isThere) return hideSelfCheckin()
  expandSelfCheckin()
  showSelfCheckin()
  if (!PL.selfcheckin_prompted) prompt()
}

/** Notifies people once that they can check in, and reports that to the platform; a failed report is repeated. */
async function prompt(): Promise<void> {
  if (!PL.selfcheckin_notified) {
    notifications.show(appCfg.app_title, plain('mobile_home_self_checkin_prompt'))
  }
  PL.selfcheckin_notified = true
  if ((await tellPlatform('updateSelfCheckinPrompted')) === 'success')
    PL.selfcheckin_prompted = true
}

function hideSelfCheckin(): void {
  PL.show_self_checkin = false
  // `#self_checkin_background` is home's place for this card. If it shows, home chooses another card; if
  // not, the other cards' flags may not be loaded yet.
  if (isShown('#self_checkin_background')) PL.determineHomePageTopCard()
}

export function showSelfCheckin(): void {
  PL.show_self_checkin = true
  const everybody = PL.all_checkin_registrations
  draw(`${card} .self-check-in`, everybody.length > 1 ? roster(everybody) : everybody.map(single))
  PL.determineHomePageTopCard()
}

const single = (one: SelfCheckinRegistration): Content =>
  isCheckedIn(one)
    ? html`<div class="confirmed">
        <i class="icon-check"></i>${text('mobile_home_self_checkin_complete_label')}${undoButton(one)}
      </div>`
    : checkInButton(one, 'btn', 'mobile_home_self_checkin_button')

/** Draws the list of several people, open unless the participant has closed it. */
const roster = (
  everybody: SelfCheckinRegistration[],
): Content => html`<details ?open=${!find(`${card} details:not([open])`)}>
  <summary>
    <span class="to-open">${text('mobile_home_self_checkin_view_title')} <i class="icon-chevron-down"></i></span>
    <span class="to-close">${text('mobile_home_self_checkin_close_title')} <i class="icon-chevron-up"></i></span>
  </summary>
  <table class="matches">
    <thead><tr>
      ${(['name', 'status', 'checkin'] as const).map(
        (column) =>
          html`<th scope="col">${text(`mobile_home_self_checkin_table_${column}_label`)}</th>`,
      )}
    </tr></thead>
    <tbody>${everybody.map(row)}</tbody>
  </table>
</details>`

const row = (
  one: SelfCheckinRegistration,
): Content => html`<tr data-row="${one.user_esid} ${one.event_esid}">
  <td>${one.name}</td>
  <td>${text(`mobile_home_self_checkin_${isCheckedIn(one) ? 'checked_in' : 'not_checked_in'}`)}</td>
  <td>${
    isCheckedIn(one)
      ? undoButton(one)
      : checkInButton(one, 'btn small ghost', 'mobile_home_self_checkin_table_action_label')
  }</td>
</tr>`

const argsOf = ({ user_esid, event_esid, type }: SelfCheckinRegistration, checkin: boolean) =>
  JSON.stringify([user_esid, event_esid, type, checkin])

const checkInButton = (one: SelfCheckinRegistration, look: string, label: TextKey) =>
  html`<button class=${look} data-action="checkInUser" data-args=${argsOf(one, true)}
    aria-label=${labelFor(one.name, label)}>${text(label)}</button>`

const undoButton = (one: SelfCheckinRegistration) =>
  html`<button class="icon-button" data-undo data-action="checkInUser" data-args=${argsOf(one, false)}
    aria-label=${labelFor(one.name, 'admin_checkin_undo')}><i class="icon-undo-2"></i></button>`

export async function checkInUser(
  user: string,
  event: string,
  type: SelfCheckinRegistration['type'],
  checkin: boolean,
): Promise<void> {
  const calls = {
    self: address('updateSelfCheckinMobile', { status: checkin }),
    team: address('updateSelfCheckinTeamMember', { user, event, checkin }),
    parent: address('updateSelfCheckinChild', { user, event, checkin }),
  }
  const registered = () =>
    PL.all_checkin_registrations.filter(
      (one) => String(one.user_esid) === String(user) && String(one.event_esid) === String(event),
    )
  const call = toPlatform(calls[type], { isTaken: succeeded })
  const { outcome } = await save({
    name: registered()[0]?.name ?? '',
    send: inTurn(`check-in ${user} ${event}`, call),
  })
  if (outcome === 'taken') {
    dropOlderAnswers(onlyLatest)
    for (const one of registered()) one.checked_in = checkin ? '1' : '0'
  }
  // After a refusal or a missing answer the details are loaded again.
  else if (outcome === 'dropped' || (await loadDetails()) !== 'success') return
  showSelfCheckin()
}
