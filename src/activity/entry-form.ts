import { activityCategory } from '../core/analytics'
import { createOLMboxTwo } from '../core/dialogs/dialogs'
import { fieldValue, find, html, nothing } from '../core/drawing'
import { checkQuietly } from '../core/parts/forms'
import { PL } from '../core/pl'
import { dayIn, getFormattedDate, isoDay } from '../core/texts/dates'
import { localFigure, typedFigure } from '../core/texts/numbers'
import { text } from '../core/texts/text'
import { later } from '../core/time'
import type { TextKey } from '../strings'
import type { ActivityData, ActivityEntry } from './activity-data'
import { durationField } from './duration-field'
import { countAlike, type Entered, entryWith, hasDurations, nameOf } from './entries'
import { inWords } from './entry-changes'
import { sendEntry, withCorrection } from './entry-sending'
import { getMotionActivityData, neededSummary } from './summary'

const idOf = (name: string) => `mobile_get_active_activity_${name}`
const field = (name: string) => `#${idOf(name)}`
const formText = <Name extends string>(name: Name) =>
  `mobile_get_active_my_activity_add_new_activity_${name}` as const

const amountLabels: Record<string, TextKey> = {
  steps: formText('steps'),
  miles: formText('miles'),
  km: formText('km'),
}

export async function addActivity(): Promise<void> {
  PL.gaTrackEvent('mobile get active', 'my activity', 'add activity icon')
  const summary = await neededSummary(addActivity)
  if (summary) openForm(summary)
}

export function editActivity(id: string | number): void {
  PL.gaTrackEvent('mobile get active', 'my activity', 'edit activity icon')
  const [summary, entry] = [PL.get_active_activity_data, entryWith(id)]
  // The form sends all values, so those of the list would take back a correction that is still being sent.
  if (summary && entry) openForm(summary, withCorrection(entry))
}

/** Opens the form for a new activity, or for changes to an existing one. */
function openForm(summary: ActivityData, entry?: ActivityEntry): void {
  createOLMboxTwo({
    title: text(entry ? formText('edit_title') : 'mobile_get_active_my_activity_add_new_activity'),
    message: fields(summary, entry),
    positionTop: true,
    // Odd, but kept: analytics counts each closed form as "add activity", even one for changes, whose buttons
    // have another category.
    close: () => PL.gaTrackEvent(activityCategory, 'add activity', 'close'),
    buttons: [
      {
        text: text(formText(entry ? 'edit' : 'add')),
        act: (dialog) => send(dialog, summary, entry),
      },
      { text: text(formText('cancel')), onclick: () => reportCancel(entry) },
    ],
  })
}

function fields(summary: ActivityData, entry?: ActivityEntry) {
  const [first, last] = firstAndLastDay(summary)
  const amountLabel = amountLabels[summary.total_activity_metric]
  return html`<form>
    <p>${text(formText(entry ? 'edit_subtitle' : 'subtitle'))}</p>
    <label>
      ${text(formText('date'))}
      <input id=${idOf('date')} type="date" min=${first} max=${last}
        value=${entry ? isoDay(dayIn(entry.date)) : ''} />
    </label>
    ${
      hasDurations(summary)
        ? html`<label>
            ${text(formText('time'))}
            ${durationField(idOf('time'), entry ? (entry.time || '00:00').slice(0, 5) : '')}
          </label>`
        : nothing
    }
    ${
      amountLabel
        ? html`<label>
            ${text(amountLabel)}
            <input id=${idOf('amount')} inputmode="decimal" autocomplete="off"
              enterkeyhint="done" value=${localFigure(entry?.amount ?? '')} @keydown=${goOnAtEnter} />
          </label>`
        : nothing
    }
  </form>`
}

/** The first and last day of the event's activity period. */
const firstAndLastDay = ({ start_date, end_date }: ActivityData): string[] =>
  [start_date, end_date].map((moment) => moment.date.slice(0, 10))

/** Enter closes the phone's keypad and moves to the button, instead of sending the form. */
function goOnAtEnter(event: KeyboardEvent): void {
  if (event.key !== 'Enter') return
  event.preventDefault()
  find('.modaltwo .modal__buttons .btn')?.focus()
}

async function send(
  dialog: HTMLDialogElement,
  summary: ActivityData,
  entry?: ActivityEntry,
): Promise<void> {
  if (entry) PL.gaTrackEvent('mobile get active', 'my activity', 'edit activity save button')
  else PL.gaTrackEvent(activityCategory, 'add activity', 'add')

  const hasAmount = summary.total_activity_metric in amountLabels
  const date = fieldValue(field('date'))
  const duration = hasDurations(summary) ? fieldValue(field('time')) : '0:00'
  const amount = hasAmount
    ? typedFigure(fieldValue(field('amount')), summary.total_activity_metric)
    : '0'
  if (!isRight(summary, date, duration, amount) || amount === undefined) return
  const activity = { date, amount, duration }
  const isTaken = await sendEntry(dialog, {
    // The name for messages, which doesn't contain the `type`.
    name: nameOf(
      { type: '', date: inWords(date), amount: Number(amount), time: duration },
      summary,
    ),
    // Odd, but kept: "New activity successfully added." shows after a change, too.
    done: formText('success'),
    entered: activity,
    ...(entry ? correction(entry, activity) : addition(activity)),
  })
  // The platform may add a notification about the activity a moment later, which the bell then counts.
  if (isTaken) later(2000, PL.getRecentNotifications)
}

const correction = ({ id }: ActivityEntry, activity: Entered) => ({
  endpoint: 'updateMotionActivity',
  values: { ...asPlatformExpects(activity), id },
})

function addition(activity: Entered) {
  const before = countAlike(activity)
  return {
    endpoint: 'createMotionActivity',
    values: { ...asPlatformExpects(activity), recorded_activity: false },
    async hasArrived() {
      await getMotionActivityData()
      // An activity that isn't on the list may still come: the platform can be slow.
      return countAlike(activity) > before || undefined
    },
  }
}

/** Writes the date without leading zeros: "2027-3-5". */
const asPlatformExpects = (activity: Entered) => ({
  ...activity,
  date: activity.date.split('-').map(Number).join('-'),
})

/** Checks the form; the first broken rule shows under its field, which gets the focus. */
function isRight(summary: ActivityData, date: string, duration: string, amount?: string): boolean {
  const [firstDay, lastDay] = firstAndLastDay(summary)
  const [start, end] = [summary.start_date, summary.end_date].map(({ date }) =>
    getFormattedDate(date),
  )
  const rules = [
    { field: field('date'), isBroken: !date, message: formText('date_invalid') },
    {
      field: field('time'),
      // `send` passes "0:00" if the form has no field for the duration.
      isBroken: !/^(\d\d:[0-5]\d|0:00)$/.test(duration),
      message: formText('time_invalid'),
    },
    { field: field('date'), isBroken: date > isoDay(new Date()), message: formText('date_future') },
    {
      field: field('date'),
      isBroken: date < firstDay || date > lastDay,
      message: formText('date_outside_range'),
      values: { '<start_date>': start, '<end_date>': end },
    },
    {
      field: field('amount'),
      isBroken: amount === undefined,
      message: 'mobile_home_invalid_amount_prompt' as const,
    },
  ]
  const first = rules.find(({ isBroken }) => isBroken)
  // All rules are passed, because this also removes earlier messages from fields that are right by now.
  return checkQuietly(rules.map((one) => ({ ...one, isBroken: one === first })))
}

function reportCancel(entry?: ActivityEntry): void {
  if (entry) PL.gaTrackEvent('mobile get active', 'my activity', 'edit activity cancel button')
  else PL.gaTrackEvent(activityCategory, 'add activity', 'cancel')
}
