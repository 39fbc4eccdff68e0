import { appCfg } from '../core/config'
import { deviceIdentity } from '../core/device-identity'
import { draw, html } from '../core/drawing'
import { type Card, PL } from '../core/pl'
import { address, ajaxRequest, isRefused, type ServerReply } from '../core/request'
import { foldTile, type Tile } from '../core/tile-folding'
import type { TextKey } from '../strings'
import { startSyncTimer } from './sync'

export type VolunteerCheckinStatus = ServerReply & {
  volunteer_user?: unknown
  volunteer_sync_frequency_minutes?: number
  volunteer_checkin_pre_event_display?: unknown
  volunteer_checkin_pre_event_last_sync?: string
  volunteer_checkin_event_day_display?: unknown
  volunteer_checkin_event_day_qrcode_url?: string
}

/**
 * Whether somebody is a volunteer, and which of their cards is due; then home chooses its top card.
 * Until the platform says otherwise its last answer holds: the card is needed most where the network
 * is weak.
 */
export async function displayVolunteerCheckinLogic(): Promise<void> {
  const { user_esid, event_esid } = appCfg
  const outcome = await ajaxRequest<VolunteerCheckinStatus>({
    url: address('displayVolunteerCheckin', {
      device_id: deviceIdentity().uuid,
      user_esid,
      event_esid,
    }),
    type: 'GET',
    dataType: 'json',
    silent: true,
    success: (reply) => {
      if (!isRefused(reply)) PL.volunteer_checkin_status = reply.status === 'success' ? reply : {}
    },
  })
  if (outcome === 'dropped') return
  const status = PL.volunteer_checkin_status
  if (status.volunteer_user) {
    PL.volunteer_sync_frequency_minutes = status.volunteer_sync_frequency_minutes
    startSyncTimer()
  }
  PL.show_volunteer_before_event_day = Boolean(status.volunteer_checkin_pre_event_display)
  PL.show_volunteer_on_event_day = Boolean(status.volunteer_checkin_event_day_display)
  draw('.volunteer_last_sync', status.volunteer_checkin_pre_event_last_sync ?? '')
  const code = status.volunteer_checkin_event_day_qrcode_url
  draw('.volunteer_qr_code', code ? html`<img src=${code} alt="QR code" />` : '')
  PL.determineHomePageTopCard()
}

type Side = 'before' | 'on'

const tile = (side: Side): Tile => ({
  id: `mobile_home_volunteer_${side}_event_day`,
  menu: `.volunteer_${side}_menu`,
  body: `.volunteer_${side}_body`,
  report: { tile: `volunteer ${side} event day`, open: 'expand card', fold: 'collapse card' },
})

export const expandVolunteerBeforeEventDay = (): void => foldTile(tile('before'), true)
export const collapseVolunteerBeforeEventDay = (): void => foldTile(tile('before'), false)
export const expandVolunteerOnEventDay = (): void => foldTile(tile('on'), true)
export const collapseVolunteerOnEventDay = (): void => foldTile(tile('on'), false)

type VolunteerCard = { side: Side; name: string; picture: string; action: string }

function card({ side, name, picture, action }: VolunteerCard): Card {
  const id = `mobile_home_volunteer_${side}_event_day`
  const words = (part: string) => `volunteer_${side}_event_day_section_${part}` as TextKey
  return {
    markup: `
      <section class="card">
        <div class="head volunteer_${side}_menu">
          <h2 langId="${words('title')}"></h2>
          <button id="${id}_collapse" class="icon-button" data-action="collapseVolunteer${name}" langLabel="${id}_collapse">
            <i class="icon-chevron-up"></i></button>
          <button id="${id}_expand" class="icon-button hidden" data-action="expandVolunteer${name}"
            langLabel="${id}_expand"><i class="icon-chevron-down"></i></button>
        </div>
        <div class="volunteer_${side}_body code">
          ${picture}
          <p langId="${words('description')}"></p>
          <button class="btn" data-action="${action}" langId="${words('button')}"></button>
          ${side === 'before' ? '<small class="volunteer_last_sync"></small>' : ''}
        </div>
      </section>`,
  }
}

export const volunteerBeforeEventDay = card({
  side: 'before',
  name: 'BeforeEventDay',
  picture: '<i class="icon-calendar-check"></i>',
  action: 'homePageStartEventDayCheckin',
})
export const volunteerOnEventDay = card({
  side: 'on',
  name: 'OnEventDay',
  picture: '<span class="volunteer_qr_code"></span>',
  action: 'openCheckinOptions',
})
