import { appCfg } from '../core/config'
import { tellProblem } from '../core/dialogs/dialogs'
import { type Content, html, nothing } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { picture } from '../core/parts/picture'
import { PL } from '../core/pl'
import { hasSessionEnded } from '../core/server/expired-session'
import { showLoaderUntil } from '../core/server/loader'
import { address, ajaxRequest, isRefused, type ServerReply } from '../core/server/request'
import { plain, text } from '../core/texts/text'
import { reportSchool } from './report'
import {
  entriesOf,
  reloadSchool,
  type StudentEntry,
  type StudentPrize,
  studentOf,
} from './school-roster'

const isDelivered = ({ prize_status }: StudentPrize) => Number(prize_status) === 2
const isWaiting = ({ prize_status }: StudentPrize) => Number(prize_status) === 1

/** The prizes that the coordinator hands out; the others come by post. */
const instantGifts = ({ prizes }: StudentEntry): StudentPrize[] =>
  prizes?.filter(({ prize_type }) => !['standard', 'bonus'].includes(prize_type)) ?? []

/** A student's gifts, each pressed once it is delivered, and a control for all of them. */
export function gifts(student: StudentEntry): Content {
  const list = PL.isInstant || isEdition('zevund') ? instantGifts(student) : []
  if (list.length === 0) return nothing
  const id = student.offline_user_esid
  return html`<div class="gifts">
    ${
      list.length > 1 && list.some(isWaiting)
        ? html`<button data-action="deliverAllGifts" data-args=${JSON.stringify([id])}>
            <i class="icon-gift"></i>${text('school_deliver_all')}
          </button>`
        : nothing
    }
    ${list.map((gift) => tile(id, gift))}
  </div>`
}

function tile(id: StudentEntry['offline_user_esid'], gift: StudentPrize): Content {
  const { prize_id, badgename, prize_earned_datetime } = gift
  const address = isWaiting(gift) ? gift.non_delivered_image_url : gift.delivered_image_url
  const status = plain(`mobile_student_prize_${isDelivered(gift) ? 'delivered' : 'undelivered'}`)
  return html`<button aria-pressed=${String(isDelivered(gift))} data-action="toggleGift"
    data-args=${JSON.stringify([id, prize_id, !isDelivered(gift)])}
    aria-label="${badgename} ${status}">
    ${picture(address)}
    <small>${badgename === 'Mystery Gift' ? `${badgename} ${status}` : nothing} ${shortDate(prize_earned_datetime)}</small>
  </button>`
}

/** "5/7/2027", in French "2027-05-07". */
const shortDate = (time = '') => {
  if (appCfg.language === 'fr') return time.slice(0, 10)
  const [year, month, day] = time.split(/\D/).map(Number)
  return day ? `${month}/${day}/${year}` : ''
}

/** Hands a gift out, or takes that back. */
export function toggleGift(id: string, prize_id: number, isHandedOut: boolean): void {
  const isTapped = (gift: StudentPrize) => gift.prize_id === prize_id
  const gift = entriesOf(id).flatMap(instantGifts).find(isTapped)
  reportSchool('student list', `${gift?.badgename} ${isHandedOut ? 'delivered' : 'undo'}`)
  updateGifts(id, (gifts) => [
    ...gifts.filter((one) => isDelivered(one) && !isTapped(one)),
    ...gifts.filter((one) => isHandedOut && isTapped(one)),
  ])
}

export function deliverAllGifts(id: string): void {
  reportSchool('student list', 'all gifts delivered')
  updateGifts(id, (gifts) => gifts)
}

let former: Promise<unknown> = Promise.resolve()

/** The platform gets all that a student has: each change waits for the one before, and builds on it. */
function updateGifts(id: string, change: (gifts: StudentPrize[]) => StudentPrize[]): void {
  former = former.then(async () => {
    const student = studentOf(id)
    const gifts = student ? instantGifts(student) : []
    const delivered = change(gifts)
    const isDone = gifts.every((gift) => isDelivered(gift) === delivered.includes(gift))
    if (!isDone) await showLoaderUntil(send(id, delivered)).catch(reportError)
  })
}

async function send(user_esid: string, delivered: StudentPrize[]): Promise<void> {
  const gift_ids = delivered.map(({ prize_id }) => prize_id)
  const fail = () => tellProblem('badgedelivery_save_error')
  const outcome = await ajaxRequest<ServerReply | undefined>({
    url: address('updateGift'),
    type: 'POST',
    data: { user_esid, gift_ids },
    success(reply) {
      if (hasSessionEnded(reply)) return
      if (isRefused(reply)) fail()
      else keepDelivered(user_esid, gift_ids)
    },
    error: fail,
  })
  if (outcome !== 'success') return
  await reloadSchool()
  PL.printTeamContent()
}

/** The next change builds on this one, even if the school can't be loaded again. */
function keepDelivered(user_esid: string, gift_ids: number[]): void {
  for (const gift of entriesOf(user_esid).flatMap(instantGifts)) {
    gift.prize_status = gift_ids.includes(gift.prize_id) ? 2 : 1
  }
}
