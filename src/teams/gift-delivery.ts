import { tellProblem } from '../core/dialogs/dialogs'
import { hasSessionEnded } from '../core/server/expired-session'
import { showLoaderUntil } from '../core/server/loader'
import { address, ajaxRequest, isRefused, type ServerReply } from '../core/server/request'
import { reportSchool } from './report'
import { entriesOf, reloadSchool, type StudentPrize, studentOf } from './school-roster'
import { instantGifts, isDelivered } from './student-gifts'
import { printTeamContent } from './student-list'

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
  printTeamContent()
}

/** The next change builds on this one, even if the school can't be loaded again. */
function keepDelivered(user_esid: string, gift_ids: number[]): void {
  for (const gift of entriesOf(user_esid).flatMap(instantGifts)) {
    gift.prize_status = gift_ids.includes(gift.prize_id) ? 2 : 1
  }
}
