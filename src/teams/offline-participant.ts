import { appCfg } from '../core/config'
import { all, draw, fieldValue, find, html } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import type { Page } from '../core/pages'
import { discardForm, emptyForm, isHeld } from '../core/parts/entry'
import { check, type Rule } from '../core/parts/forms'
import { foreignLetters, takePlainLetters } from '../core/parts/plain-letters'
import { PL } from '../core/pl'
import { address, fetchReply, type ServerReply, withValues } from '../core/server/request'
import { save, tellAbout, toPlatform } from '../core/server/save'
import { fullName } from '../core/texts/full-name'
import { exactMoneyText } from '../core/texts/money'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { gradeChoices } from './grades'
import { kinds, offlineMoney } from './offline-money'
import markup from './offline-participant.html?raw'
import { reportChanges } from './report'
import { forCoordinators, leadToStudents } from './school-page'
import { findStudents, type StudentEntry } from './school-roster'

const report = (label: string) => PL.gaTrackEvent('mobile teams', 'add offline participants', label)

/** The page on which coordinators add a student without an account, and the money that the student brought. */
export const offlineParticipantPage: Page = {
  id: 'addOfflineParticipant-page',
  withoutBars: true,
  markup,
  ...forCoordinators,
  beforeShow() {
    if (isHeld(offlineParticipantPage.id)) return
    // The amounts begin at $0.00, because most students bring no money yet.
    for (const kind of kinds) {
      const field = find<HTMLInputElement>(moneyField(kind))
      if (field) field.defaultValue = exactMoneyText(0)
    }
    emptyForm(offlineParticipantPage.id)
    draw('#offline_grade', [html`<option value=""></option>`, gradeChoices()])
    // This edition has shirts for children only in large.
    if (isEdition('zevund')) {
      const missingSizes = '#imported_shirt :is([value="Youth Small"], [value="Youth Medium"])'
      for (const size of all(missingSizes)) size.remove()
    }
    takePlainLetters('#offline_first_name, #offline_last_name, #offline_teacher')
    reportChanges('#addParticipants', reports, report)
  },
}

/** The analytics labels of changes, by the id of the field. The chosen text follows those that end in " - ". */
const reports = {
  offline_first_name: 'first name',
  offline_last_name: 'last name',
  offline_teacher: 'teacher',
  offline_grade: 'grade - ',
  imported_shirt: 'tshirt - ',
  offline_checks_total: 'total offline checks',
  offline_cash_total: 'total offline cash',
}

const value = (name: string) => fieldValue(`#offline_${name}`)
const moneyField = (kind: string) => `#offline_${kind}_total`
/** The typed amounts, which may have a single decimal: "10.5". */
const money = offlineMoney(moneyField, { fewestDecimals: 1 })
const letters = /^[A-Za-z. ]*$/

/** The dollars from which a student gets a shirt. */
const shirtFrom = 50

/** `report` is the analytics label that is sent if this is the first broken rule. */
type ReportedRule = Rule & { report?: string }

function rules(): ReportedRule[] {
  type Words = { message: TextKey; label: TextKey; report: string }
  const rule = (name: string, isBroken: boolean, { message, label, report }: Words) => ({
    field: `#offline_${name}`,
    isBroken,
    message,
    values: { '<field>': plain(label).toLowerCase() },
    report,
  })
  const names = (['first_name', 'last_name', 'teacher'] as const).flatMap((name) => {
    const label: TextKey = `mobile_offline_participant_${name}`
    const report = `${name.replace('_', ' ')} error`
    // Accented letters were made plain while people typed. Letters for which that fails break the second rule,
    // digits and most signs the third.
    return [
      rule(name, !value(name), { message: 'school_required', label, report }),
      { ...foreignLetters(`#offline_${name}`), report },
      rule(name, !letters.test(value(name)), { message: 'school_letters_only', label, report }),
    ]
  })
  // The fields add the sign when people leave them.
  const brought = kinds.map((kind) => value(`${kind}_total`).replace('$', ''))
  const isMissing = brought.every((amount) => !amount)
  const checksReport = 'offline check error'
  const [checks, cash] = money.rules()
  // Odd, but kept: analytics counts a missing size only if both amounts are filled in.
  const shirtReport = brought.every(Boolean) ? 'tshirt error' : undefined
  return [
    ...names,
    rule('grade', !value('grade'), {
      message: 'school_required',
      label: 'school_sort_grade',
      report: 'grade error',
    }),
    // Odd, but kept: above $50 people hear of a missing size before an invalid amount, unless a field is empty.
    shirtRule(sum(brought.map(Number.parseFloat)) > shirtFrom, shirtReport),
    rule('checks_total', isMissing, {
      message: 'school_required',
      label: 'mobile_offline_participant_checks',
      report: checksReport,
    }),
    { ...checks, report: checksReport },
    // Odd, but kept: analytics doesn't count an invalid amount of cash.
    cash,
    shirtRule(sum(money.amounts()) >= shirtFrom, shirtReport),
  ]
}

const sum = ([checks, cash]: number[]) => checks + cash

const shirtRule = (isEarned: boolean, report?: string): ReportedRule => ({
  field: '#imported_shirt',
  isBroken: isEarned && !fieldValue('#imported_shirt'),
  message: 'school_shirt_required',
  report,
})

function isComplete(): boolean {
  const inOrder = rules()
  const label = inOrder.find(({ isBroken }) => isBroken)?.report
  if (label) report(label)
  return check(inOrder, { button: 'close_text' })
}

type Reply = ServerReply<{ student_id?: number | string }>

/** Adds the student; the form keeps its values until the platform has taken them. */
export async function saveOfflineParticipant(): Promise<void> {
  report('save')
  if (!isComplete()) return
  const [checks_total, cash_total] = money.amounts()
  const student = {
    first_name: value('first_name'),
    last_name: value('last_name'),
    teacher: value('teacher'),
    grade_code: value('grade'),
    grade_name: find<HTMLSelectElement>('#offline_grade')?.selectedOptions[0]?.label,
    total_collected: checks_total + cash_total,
  }
  const { first_name, last_name, teacher, grade_code: grade } = student
  const imported_shirt = fieldValue('#imported_shirt')
  const brought = [checks_total, cash_total].map(exactMoneyText)
  // The name has all values, because `save` takes an entry of the same name for a second try.
  const name = [fullName(student), teacher, student.grade_name, imported_shirt, ...brought]
    .filter(Boolean)
    .join(', ')
  const add = toPlatform<Reply>(address('addOfflineParticipant'), {
    data: {
      event_esid: appCfg.event_esid,
      first_name,
      last_name,
      teacher,
      grade,
      imported_shirt,
      // The kind of the school's event, which the room `badges` has chosen in hidden radio buttons.
      event_id: find<HTMLInputElement>('#addParticipants [name=event_id]:checked')?.value ?? '',
      checks_total,
      cash_total,
      delivered_prize: false,
    },
    isTaken: (reply) => !isDuplicate(reply) && reply?.data?.student_id !== undefined,
  })
  const findNewcomer = watchForNewcomer(student)
  // A list that loads before the answer may already have the student.
  const { schoolTeam } = PL
  const { isTaken, isHere, reply } = await save<Reply>({
    name,
    from: '#addParticipants',
    async send() {
      const answer = await add()
      if (answer.outcome === 'taken') await workOutGifts(answer.reply?.data?.student_id)
      return answer
    },
    async hasArrived() {
      const student_id = (await findNewcomer())?.offline_user_esid
      if (student_id === undefined) return
      await workOutGifts(student_id)
      return { data: { student_id } }
    },
    explain: (reply) =>
      text(`offlineParticipant_${isDuplicate(reply) ? 'duplicate' : 'save'}_error`),
    button: 'close_text',
  })
  if (!isTaken) return
  emptyForm(offlineParticipantPage.id)
  // Adds the student to the loaded list, since loading it again may fail.
  schoolTeam?.data.push({ offline_user_esid: reply?.data?.student_id ?? '', ...student })
  leadToStudents(isHere)
  tellAbout(name, text('offlineParticipant_save_success'), {
    title: 'success_text',
    button: 'close_text',
    goOn: () => report('success close button'),
  })
}

/** The total in whole cents: as floating-point numbers 10.10 + 20.20 isn't 30.30. */
const cents = ({ total_collected }: Newcomer) => Math.round(Number(total_collected) * 100)

const isDuplicate = (reply?: Reply | null) => reply?.bn_message === 'Student already exists'

type Newcomer = Omit<StudentEntry, 'offline_user_esid'>

/**
 * Returns a function that looks, after a missing answer, for the added student: the school's list then has a new
 * entry with the same values. A student of the same name who was on the list before is somebody else.
 */
function watchForNewcomer(student: Newcomer): () => Promise<StudentEntry | undefined> {
  const known = PL.schoolTeam?.data.map(({ offline_user_esid }) => offline_user_esid)
  const isSame = (one: StudentEntry) =>
    fullName(one) === fullName(student) &&
    one.teacher === student.teacher &&
    String(one.grade_code) === student.grade_code &&
    cents(one) === cents(student)
  return async () =>
    (await findStudents())?.data.find(
      (one) => isSame(one) && known?.includes(one.offline_user_esid) === false,
    )
}

/** Has the platform work out a new student's gifts, for which it expects a request for all students first. */
async function workOutGifts(student_id?: number | string): Promise<void> {
  await findStudents()
  const url = `${appCfg.server_url}/zevGetOfflineStudentPrizeStatus/`
  await fetchReply(withValues(url, { student_id }), { silent: true })
}

export function leaveOfflineParticipant(): void {
  report('cancel')
  discardForm(offlineParticipantPage.id)
  PL.changePage('#qmr-team')
}
