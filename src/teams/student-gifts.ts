import { appCfg } from '../core/config'
import { type Content, drawEach, html, nothing } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { picture } from '../core/parts/picture'
import { PL } from '../core/pl'
import { fullName } from '../core/texts/full-name'
import { labelFor, plain, text } from '../core/texts/text'
import type { StudentEntry, StudentPrize } from './school-roster'

// The platform knows only these two states of a gift.
export const isDelivered = ({ prize_status }: StudentPrize) => Number(prize_status) === 2
const isWaiting = ({ prize_status }: StudentPrize) => Number(prize_status) === 1

/** The gifts that coordinators hand out at school; the others come by post. */
export const instantGifts = ({ prizes }: StudentEntry): StudentPrize[] =>
  prizes?.filter(({ prize_type }) => !['standard', 'bonus'].includes(prize_type)) ?? []

export const giftKey = (student: StudentEntry, prize_id: number | string): string =>
  `${student.offline_user_esid} ${prize_id}`

/** A student's gifts as toggle buttons, pressed once a gift is handed out, and a button for all of them. */
export function gifts(student: StudentEntry): Content {
  // `isInstant` says that this school hands out gifts; in the edition "zevund" all schools do.
  const list = PL.isInstant || isEdition('zevund') ? instantGifts(student) : []
  if (list.length === 0) return nothing
  const id = student.offline_user_esid
  return html`<div class="gifts" role="group" aria-label=${fullName(student)}>
    ${
      list.length > 1 && list.some(isWaiting)
        ? html`<button class="btn small ghost" data-action="deliverAllGifts"
            data-args=${JSON.stringify([id, list.map((gift) => gift.prize_id)])}
            aria-label=${labelFor(fullName(student), 'school_deliver_all')}>
            <i class="icon-gift"></i>${text('school_deliver_all')}
          </button>`
        : nothing
    }
    ${drawEach(list, (gift) => tile(student, gift))}
  </div>`
}

function tile(student: StudentEntry, gift: StudentPrize): Content {
  const { prize_id, badgename, prize_earned_datetime } = gift
  const address = isWaiting(gift) ? gift.non_delivered_image_url : gift.delivered_image_url
  const status = isDelivered(gift) ? 'delivered' : 'undelivered'
  const isTakenBack = !isDelivered(gift) && PL.takenBackGifts.has(giftKey(student, prize_id))
  return html`<button class="gift" aria-pressed=${String(isDelivered(gift))} data-action="toggleGift"
    ?data-undo=${isDelivered(gift)} data-args=${JSON.stringify([student.offline_user_esid, prize_id, !isDelivered(gift)])}
    aria-label=${plain(`school_gift_${status}`, { '<gift>': badgename })}>
    <b class="tile">${picture(address)}</b>
    <span>
      ${badgename}
      <small>
        ${
          isTakenBack
            ? html`<b><i class="icon-undo-2"></i> ${text('school_gift_taken_back')}</b>`
            : text(`mobile_student_prize_${status}`)
        }
        <time>${shortDate(prize_earned_datetime)}</time>
      </small>
    </span>
  </button>`
}

/** "5/7/2027", in French "2027-05-07". */
const shortDate = (time = '') => {
  if (appCfg.language === 'fr') return time.slice(0, 10)
  const [year, month, day] = time.split(/\D/).map(Number)
  return day ? `${month}/${day}/${year}` : ''
}
