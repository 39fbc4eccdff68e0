import { appCfg } from '../core/config'
import { all } from '../core/drawing'
import { backgroundOf, fixProtocol } from '../core/parts/picture'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import {
  address,
  becomeLatest,
  dropOlderAnswers,
  fetchReply,
  isRefused,
  type Outcome,
  type ServerReply,
  withValues,
} from '../core/server/request'
import { onNext } from '../device/events'
import { type Owner, report } from './owners'

/** The selectors of all places that show a page's photo. */
const places: Record<Owner, string> = {
  personal: '.personal__thumb, .fundraising_header_image',
  team: '.team__thumb, .team_header_image',
  company: '.company__thumb, .team_company_header_image',
}

export const loadPersonalPagePhoto = (): Promise<Outcome> => loadPhoto('personal')
export const loadTeamPagePhoto = (): Promise<Outcome> => loadPhoto('team')
export const loadCompanyPagePhoto = (): Promise<Outcome> => loadPhoto('company')

/** Loads a page's photo; the former one stays until then. */
export async function loadPhoto(owner: Owner): Promise<Outcome> {
  const period = currentPeriod()
  const isNewest = becomeLatest(`${owner} photo`)
  const stillCounts = () => !period.aborted && isNewest()
  const loadWhenOnline = () => onNext('online', () => stillCounts() && loadPhoto(owner))
  // The endpoint of personal photos doesn't take `dataAjax`, which `address` adds.
  const isPersonal = owner === 'personal'
  const url = isPersonal ? `${appCfg.server_url}/personalPagePhoto` : address(`${owner}PagePhoto`)
  type Reply = ServerReply<{ photo_url?: string }>
  const { outcome, reply } = await fetchReply<Reply>(url, {
    data: { event_esid: appCfg.event_esid },
    silent: true,
  })
  if (!reply) loadWhenOnline()
  if (!reply || isRefused(reply) || !isNewest()) return outcome
  const photo = reply.data?.photo_url ?? ''
  if (isPersonal) PL.personalPagePhoto = photo
  if (!photo) {
    drawPhoto(owner, '')
    return outcome
  }
  const picture = new Image()
  picture.onload = () => stillCounts() && drawPhoto(owner, picture.src)
  picture.onerror = loadWhenOnline
  // The random value makes the browser load the photo past its cache.
  picture.src = withValues(fixProtocol(photo), { refresh: Math.random() })
  return outcome
}

/** Shows a new photo in all places, and drops one that is still loading. */
export function showPagePhoto(owner: Owner, photo: string): void {
  dropOlderAnswers(`${owner} photo`)
  drawPhoto(owner, photo)
}

function drawPhoto(owner: Owner, photo: string): void {
  for (const place of all(places[owner])) place.style.backgroundImage = backgroundOf(photo)
}

/** Asks for a new photo; the room `photos` uploads and shows it. */
export function changePagePhoto(owner: Owner): void {
  report(owner, 'update photo')
  PL.uploadPhotoPage = `${owner}Photo`
  PL.filtersFunctionality()
}
