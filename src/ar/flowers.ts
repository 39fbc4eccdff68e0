import { appCfg } from '../core/config'
import { type Content, draw, html, showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { loadQuietly } from '../core/server/load-record'
import { isRefused, type ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'
import type { ArFlower, FilterUser } from './state'

type FlowerReply = ServerReply & { filter_user?: FilterUser; flower_data?: ArFlower[] }

/** Loads the participant's flowers, and as whom the chat service screens what they write. */
export async function getExistingArFlowers(): Promise<void> {
  const { user_esid, event_esid } = appCfg
  await loadQuietly<FlowerReply>(
    'getExistingArFlowers',
    (reply) => {
      if (isRefused(reply)) return
      PL.filterUser = reply.filter_user
      PL.arFlowersData = reply.flower_data ?? []
      drawFlowers()
    },
    { user_esid, event_esid },
  )
}

export function drawFlowers(): void {
  showIf(PL.arFlowersData.length > 0, '#prynulo_edit_your_flowers_button')
  draw('#my_flowers', PL.arFlowersData.map(drawFlower))
}

const drawFlower = ({ id, dedicated_name }: ArFlower): Content =>
  html`<li>
    <span>${dedicated_name}</span>
    <button class="btn small ghost" data-action="editYourFlower" data-args=${JSON.stringify([id])}>
      ${text('prynulo_edit_flowers_table_edit_button')}
    </button>
  </li>`
