import { appCfg } from '../core/config'
import { type Content, draw, drawEach, html, showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { address, fetchReply, isRefused, type ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'
import type { ArFlower, FilterUser } from './state'

type FlowerReply = ServerReply & { filter_user?: FilterUser; flower_data?: ArFlower[] }

/** The name by which requests for the list replace each other: only the latest one's answer counts. */
export const flowerRequests = 'flowers'

/**
 * Loads the flowers that the participant has planted in the AR garden. With them comes `filterUser`, by which the
 * chat service's filter checks the texts of flowers. Returns whether the answer came.
 */
export async function getExistingArFlowers(): Promise<boolean> {
  const { user_esid, event_esid } = appCfg
  const url = address('getExistingArFlowers', { user_esid, event_esid })
  const { reply } = await fetchReply<FlowerReply>(url, { silent: true, onlyLatest: flowerRequests })
  if (!reply || isRefused(reply)) return false
  PL.filterUser = reply.filter_user
  PL.arFlowersData = reply.flower_data ?? []
  drawFlowers()
  return true
}

export function drawFlowers(): void {
  showIf(PL.arFlowersData.length > 0, '#prynulo_edit_your_flowers_button')
  draw('#my_flowers', drawEach(PL.arFlowersData, drawFlower))
}

const drawFlower = ({ id, dedicated_name }: ArFlower): Content =>
  html`<li>
    <span>${dedicated_name}</span>
    <button class="btn small ghost" data-action="editYourFlower" data-args=${JSON.stringify([id])}>
      ${text('prynulo_edit_flowers_table_edit_button')}
    </button>
  </li>`
