import { appCfg } from '../core/config'
import { tellProblem } from '../core/dialogs'
import { type Content, html, nothing } from '../core/drawing'
import { tellExpiredSession } from '../core/expired-session'
import { showLoaderUntil } from '../core/loader'
import { once } from '../core/one-step'
import { PL } from '../core/pl'
import { address, ajaxRequest, isRefused, type ServerReply } from '../core/request'
import { plain, text } from '../core/text'
import { fixProtocol } from '../core/utilities'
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
  const list = PL.isInstant || appCfg.app_name === 'zevund' ? instantGifts(student) : []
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
  const picture = isWaiting(gift) ? gift.non_delivered_image_url : gift.delivered_image_url
  const status = plain(`mobile_student_prize_${isDelivered(gift) ? 'delivered' : 'undelivered'}`)
  return html`<button aria-pressed=${String(isDelivered(gift))} data-action="toggleGift"
    data-args=${JSON.stringify([id, prize_id])}
    aria-label="${badgename} ${status}">
    <img src=${fixProtocol(picture)} alt="" loading="lazy" />
    <small>${badgename === 'Mystery Gift' ? `${badgename} ${status}` : nothing} ${shortDate(prize_earned_datetime)}</small>
  </button>`
}

/** "5/7/2027" */
const shortDate = (time = '') => {
  const [year, month, day] = time.split(/\D/).map(Number)
  return day ? `${month}/${day}/${year}` : ''
}

/** Hands a gift out, or takes that back. */
export async function toggleGift(id: string, prize_id: number): Promise<void> {
  const student = studentOf(id)
  const gift = student && instantGifts(student).find((one) => one.prize_id === prize_id)
  if (!gift) return
  const others = instantGifts(student).filter((one) => one !== gift && isDelivered(one))
  const delivered = isDelivered(gift) ? others : [...others, gift]
  const step = isDelivered(gift) ? 'undo' : 'delivered'
  await updateGift(student, delivered, `${gift.badgename} ${step}`)
}

export async function deliverAllGifts(id: string): Promise<void> {
  const student = studentOf(id)
  if (student) await updateGift(student, instantGifts(student), 'all gifts delivered')
}

/** The platform gets all that a student has: a second change waits until it has answered the first. */
function updateGift(
  { offline_user_esid }: StudentEntry,
  delivered: StudentPrize[],
  label: string,
): Promise<void> {
  return once(`gifts ${offline_user_esid}`, () => {
    reportSchool('student list', label)
    return showLoaderUntil(send(offline_user_esid, delivered))
  })
}

async function send(user_esid: string | number, delivered: StudentPrize[]): Promise<void> {
  const gift_ids = delivered.map(({ prize_id }) => prize_id)
  const fail = () => tellProblem('badgedelivery_save_error')
  const outcome = await ajaxRequest<ServerReply | undefined>({
    url: address('updateGift'),
    type: 'POST',
    data: { user_esid, gift_ids },
    success(reply) {
      if (tellExpiredSession(reply)) return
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
function keepDelivered(user_esid: string | number, gift_ids: number[]): void {
  for (const gift of entriesOf(user_esid).flatMap(instantGifts)) {
    gift.prize_status = gift_ids.includes(gift.prize_id) ? 2 : 1
  }
}
