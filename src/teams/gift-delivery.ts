import { PL } from '../core/pl'
import { afterLast } from '../core/reload'
import { address } from '../core/server/request'
import { save, toPlatform } from '../core/server/save'
import { text } from '../core/texts/text'
import { reportSchool } from './report'
import { entriesOf, fullName, reloadSchool, type StudentPrize, studentOf } from './school-roster'
import { instantGifts, isDelivered } from './student-gifts'
import { printTeamContent, redrawStudent } from './student-list'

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
  const student = studentOf(id)
  if (!student) return
  const gifts = instantGifts(student)
  const delivered = change(gifts)
  const changed = gifts.filter((gift) => isDelivered(gift) !== delivered.includes(gift))
  const before = former
  let gift_ids: number[] = []
  const saving = save({
    name: [fullName(student), ...changed.map(({ badgename }) => badgename)].join(', '),
    async send() {
      await before
      const known = studentOf(id)
      if (!known) return { outcome: 'dropped' }
      gift_ids = change(instantGifts(known)).map(({ prize_id }) => prize_id)
      return toPlatform(address('updateGift'), { data: { user_esid: id, gift_ids } })()
    },
    explain: () => text('badgedelivery_save_error'),
  })
  former = saving
    .then(({ isTaken }) => {
      // After a lost answer they show what the platform has.
      if (!isTaken) return showSchool()
      keepDelivered(id, gift_ids)
      redrawStudent(id)
      showSchoolSoon()
    })
    .catch(reportError)
}

/** Who has left misses nothing. */
async function showSchool(): Promise<void> {
  if (PL.schoolTeam && (await reloadSchool())) printTeamContent()
}
const showSchoolSoon = afterLast(showSchool)

/** The next change builds on this one. */
function keepDelivered(user_esid: string, gift_ids: number[]): void {
  for (const gift of entriesOf(user_esid).flatMap(instantGifts)) {
    gift.prize_status = gift_ids.includes(gift.prize_id) ? 2 : 1
  }
}
