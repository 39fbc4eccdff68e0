import { isShown } from '../core/drawing'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { debounced } from '../core/reload'
import { address } from '../core/server/request'
import { save, toPlatform } from '../core/server/save'
import { fullName } from '../core/texts/full-name'
import { text } from '../core/texts/text'
import { reportSchool } from './report'
import {
  entriesOf,
  repeatOpenSearches,
  requestStudents,
  type StudentEntry,
  type StudentPrize,
  studentOf,
} from './school-roster'
import { giftKey, instantGifts, isDelivered } from './student-gifts'
import { redrawStudent, refreshStudents } from './student-list'

/** The platform's numbers for the state of a gift. */
const earned = 1
const handedOut = 2

/** Marks a gift as handed out, or takes the mark back. `instantGifts` are those that schools hand out. */
export function toggleGift(id: string, prize_id: number | string, isHandedOut: boolean): void {
  const isTapped = (gift: StudentPrize) => String(gift.prize_id) === String(prize_id)
  const gift = entriesOf(id).flatMap(instantGifts).find(isTapped)
  reportSchool('student list', `${gift?.badgename} ${isHandedOut ? 'delivered' : 'undo'}`)
  updateGifts(id, (gifts) => [
    ...gifts.filter((one) => isDelivered(one) && !isTapped(one)),
    ...(isHandedOut ? gifts.filter(isTapped) : []),
  ])
}

/** Marks the gifts that were shown as handed out, but not those that the student has earned since. */
export function deliverAllGifts(id: string, prize_ids: (number | string)[]): void {
  reportSchool('student list', 'all gifts delivered')
  const seen = prize_ids.map(String)
  updateGifts(id, (gifts) =>
    gifts.filter((one) => isDelivered(one) || seen.includes(String(one.prize_id))),
  )
}

/** The latest change of each student's gifts, by the student's id. */
const latestChanges = new Map<string, Promise<unknown>>()

/**
 * Sends the ids of all gifts that a student has been handed, which `change` chooses. They replace those at the
 * platform, so each change waits for the one before it and starts from its result.
 */
function updateGifts(id: string, change: (gifts: StudentPrize[]) => StudentPrize[]): void {
  const student = studentOf(id)
  if (!student) return
  const gifts = instantGifts(student)
  const delivered = change(gifts)
  const changed = gifts.filter((gift) => isDelivered(gift) !== delivered.includes(gift))
  const before = latestChanges.get(id)
  const period = currentPeriod()
  let gift_ids: string[] = []
  const saving = save({
    name: [fullName(student), ...changed.map(({ badgename }) => badgename)].join(', '),
    async send() {
      await before
      const isLoaded = await takeLatestGifts(student)
      const current = period.aborted ? undefined : studentOf(id)
      // Nothing is sent after the session has ended, nor while the dialog `session-box` says that it has.
      if (!current || isShown('.session-box')) return { outcome: 'dropped' }
      if (!isLoaded) return { outcome: 'not sent' }
      gift_ids = change(instantGifts(current)).map(({ prize_id }) => String(prize_id))
      return toPlatform(address('updateGift'), { data: { user_esid: id, gift_ids } })()
    },
    explain: () => text('badgedelivery_save_error'),
    button: 'close_text',
  })
  const finishing = saving.then(({ isTaken }) => {
    // Without an answer only the platform knows which gifts are handed out.
    if (!isTaken) return refreshStudents()
    // Lists that are still loading lack the change, so they are loaded again.
    repeatOpenSearches()
    keepDelivered(id, gift_ids)
    redrawStudent(id)
    refreshSoon()
  })
  latestChanges.set(id, finishing.catch(reportError))
}

/**
 * Loads the student's gifts, because somebody else may have handed out some meanwhile, which `updateGift` would
 * take back. Returns whether that worked.
 */
async function takeLatestGifts({ offline_user_esid, last_name }: StudentEntry): Promise<boolean> {
  const found = await requestStudents({ last_name: last_name ?? '' })
  const isSame = (one: StudentEntry) => String(one.offline_user_esid) === String(offline_user_esid)
  const prizes = found?.data.find(isSame)?.prizes
  if (prizes) for (const one of entriesOf(offline_user_esid)) one.prizes = prizes
  return prizes != null
}

/** Loads all students again, some seconds after the last of several changes. */
const refreshSoon = debounced(refreshStudents)

/** Takes the sent gifts over into the loaded lists, from which the next change starts. */
function keepDelivered(user_esid: string, gift_ids: string[]): void {
  for (const student of entriesOf(user_esid)) {
    for (const gift of instantGifts(student)) {
      const isHandedOut = gift_ids.includes(String(gift.prize_id))
      // The list marks gifts that were taken back, in case that was a stray tap.
      if (isDelivered(gift) && !isHandedOut) PL.takenBackGifts.add(giftKey(student, gift.prize_id))
      gift.prize_status = isHandedOut ? handedOut : earned
    }
  }
}
