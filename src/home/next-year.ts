import { appCfg } from '../core/config'
import { hide, showIf } from '../core/drawing'
import { openUrl } from '../core/links/links'
import { whilePeriod } from '../core/period'
import { type Card, PL } from '../core/pl'
import { address, exchange, type ServerReply } from '../core/server/request'

/** The card that registers for next year's event, once that is open. */
export const nextYearRegistration: Card = {
  markup: `
    <section class="stack home-quick-registration hidden">
      <button id="home_quick_registration_button" class="btn ghost" data-action="registerForNextYear"
        langId="home_page_quick_registration"></button>
    </section>`,
  prepare: offerRegistration,
}

/**
 * Shows the card if its setting is on and the platform has a link. The request goes by `exchange`, which adds no
 * session, because the platform gives the link without one.
 */
async function offerRegistration(): Promise<void> {
  if (!PL.previous_event_logic_enabled) return hide('.home-quick-registration')
  const url = address('getQuickRegistration', { event_esid: appCfg.event_esid })
  const limit = appCfg.timeout * 1000
  const asking = exchange(url, { type: 'GET', dataType: 'json' }, limit)
  const answer = await whilePeriod(asking)
  if (answer?.outcome !== 'success') return
  const { status, url: link } = answer.body as ServerReply & { url?: string }
  PL.nextYearUrl = status === 'success' ? link : undefined
  showIf(Boolean(PL.nextYearUrl), '.home-quick-registration')
}

export function registerForNextYear(): void {
  openUrl(PL.nextYearUrl ?? '')
}
