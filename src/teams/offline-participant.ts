import { appCfg } from '../core/config'
import { all, draw, fieldValue, find, html } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import type { Page } from '../core/pages'
import { check, discardForm, emptyForm, isHeld, type Rule } from '../core/parts/forms'
import { foreignLetters, takePlainLetters } from '../core/parts/plain-letters'
import { PL } from '../core/pl'
import { address, fetchReply, type ServerReply, withValues } from '../core/server/request'
import { save, tellOf, toPlatform } from '../core/server/save'
import { exactMoneyText } from '../core/texts/money'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { gradeChoices } from './grades'
import { amountRules, amountsIn, type FieldOf, kinds } from './offline-money'
import markup from './offline-participant.html?raw'
import { reportChanges } from './report'
import { forCoordinators, showAddition } from './school-page'
import { zevGetTeam } from './school-roster'

const report = (label: string) => PL.gaTrackEvent('mobile teams', 'add offline participants', label)

/** Adds a student who has no account, with the money that they brought to school. */
export const offlineParticipantPage: Page = {
  id: 'addOfflineParticipant-page',
  withoutBars: true,
  markup,
  ...forCoordinators,
  beforeShow() {
    if (isHeld(offlineParticipantPage.id)) return
    // Most students bring nothing yet.
    for (const kind of kinds) {
      const field = find<HTMLInputElement>(moneyField(kind))
      if (field) field.defaultValue = exactMoneyText(0)
    }
    emptyForm(offlineParticipantPage.id)
    draw('#offline_grade', [html`<option value=""></option>`, gradeChoices()])
    if (isEdition('zevund')) {
      const small = '#imported_shirt :is([value="Youth Small"], [value="Youth Medium"])'
      for (const size of all(small)) size.remove()
    }
    takePlainLetters('#offline_first_name, #offline_last_name, #offline_teacher')
    reportChanges('#addParticipants', reports, report)
  },
}

const reports = {
  offline_first_name: 'first name',
  offline_last_name: 'last name',
  offline_teacher: 'teacher',
  offline_grade: 'grade - ',
  imported_shirt: 'tshirt - ',
  offline_checks_total: 'total offline checks',
  offline_cash_total: 'total offline cash',
}

const problemReports: Record<string, string | undefined> = {
  '#offline_first_name': 'first name error',
  '#offline_last_name': 'last name error',
  '#offline_teacher': 'teacher error',
  '#offline_grade': 'grade error',
  '#imported_shirt': 'tshirt error',
  '#offline_checks_total': 'offline check error',
}

const value = (name: string) => fieldValue(`#offline_${name}`)
const moneyField: FieldOf = (kind) => `#offline_${kind}_total`
const letters = /^[A-Za-z. ]*$/

/** Who brought this much gets a shirt. */
const shirtFrom = 50

function rules(): Rule[] {
  const rule = (name: string, isBroken: boolean, message: TextKey, label: TextKey): Rule => ({
    field: `#offline_${name}`,
    isBroken,
    message,
    values: { '<field>': plain(label).toLowerCase() },
  })
  const names = (['first_name', 'last_name', 'teacher'] as const).flatMap((name) => {
    const label: TextKey = `mobile_offline_participant_${name}`
    return [
      rule(name, !value(name), 'school_required', label),
      foreignLetters(`#offline_${name}`),
      rule(name, !letters.test(value(name)), 'school_letters_only', label),
    ]
  })
  const [checks, cash] = amountsIn(moneyField)
  return [
    ...names,
    rule('grade', !value('grade'), 'school_required', 'school_sort_grade'),
    {
      field: '#imported_shirt',
      isBroken: checks + cash >= shirtFrom && !fieldValue('#imported_shirt'),
      message: 'school_shirt_required',
    },
    rule(
      'checks_total',
      !value('checks_total') && !value('cash_total'),
      'school_required',
      'mobile_offline_participant_checks',
    ),
    ...amountRules(moneyField),
  ]
}

function isComplete(): boolean {
  const problem = rules().find(({ isBroken }) => isBroken)
  const label = problemReports[problem?.field ?? '']
  if (label) report(label)
  return check(rules())
}

type Reply = ServerReply<{ student_id?: number | string }>

/** What was typed stays until the student is on the platform's list. */
export async function saveOfflineParticipant(): Promise<void> {
  report('save')
  if (!isComplete()) return
  const [first_name, last_name] = [value('first_name'), value('last_name')]
  const [checks_total, cash_total] = amountsIn(moneyField)
  const name = `${first_name} ${last_name}`
  const add = toPlatform<Reply>(address('addOfflineParticipant'), {
    data: {
      event_esid: appCfg.event_esid,
      first_name,
      last_name,
      teacher: value('teacher'),
      grade: value('grade'),
      imported_shirt: fieldValue('#imported_shirt'),
      event_id: find<HTMLInputElement>('#addParticipants [name=event_id]:checked')?.value ?? '',
      checks_total,
      cash_total,
      delivered_prize: false,
    },
    dataType: 'json',
    isTaken: (reply) => !isKnown(reply) && reply?.data?.student_id !== undefined,
  })
  const findNewcomer = newcomer(first_name, last_name)
  const { isTaken, isHere } = await save<Reply>({
    name,
    from: '#addParticipants',
    async send() {
      const answer = await add()
      if (answer.outcome === 'taken') await workOutGifts(answer.reply?.data?.student_id)
      return answer
    },
    async hasArrived() {
      const student_id = await findNewcomer()
      if (student_id === undefined) return
      await workOutGifts(student_id)
      return true
    },
    explain: (reply) => text(`offlineParticipant_${isKnown(reply) ? 'duplicate' : 'save'}_error`),
  })
  if (!isTaken) return
  emptyForm(offlineParticipantPage.id)
  showAddition(isHere)
  const close = () => report('success close button')
  tellOf(name, text('offlineParticipant_save_success'), { title: 'success_text', goOn: close })
}

const isKnown = (reply?: Reply | null) => reply?.bn_message === 'Student already exists'

/** What got no answer may have arrived: then the school has a student whom it did not have before. */
function newcomer(first: string, last: string): () => Promise<number | string | undefined> {
  const known = PL.schoolTeam?.data.map(({ offline_user_esid }) => offline_user_esid)
  return async () =>
    (await zevGetTeam())?.data.find(
      ({ offline_user_esid, first_name, last_name }) =>
        first_name === first && last_name === last && known?.includes(offline_user_esid) === false,
    )?.offline_user_esid
}

/** The platform does so for students whom it has listed, before it lists them again. */
async function workOutGifts(student_id?: number | string): Promise<void> {
  await zevGetTeam()
  const url = `${appCfg.server_url}/zevGetOfflineStudentPrizeStatus/`
  await fetchReply(withValues(url, { student_id }), { silent: true })
}

export function leaveOfflineParticipant(): void {
  report('cancel')
  discardForm(offlineParticipantPage.id)
  PL.changePage('#qmr-team')
}
