import { ask } from '../dialogs/ask'
import { boxContent, closeBox } from '../dialogs/dialogs'
import { find } from '../drawing'
import { currentPeriod } from '../period'
import { text } from '../texts/text'
import { within } from '../time'
import { showLoaderUntil } from './loader'
import { type Answer, entryName, underWay } from './save'
import { allSent, isSending } from './sending'

/**
 * Before the event changes or the session ends: nobody leaves anything on its way unawares. The next event
 * waits for all of it, since most calls name none and would land there; after a sign-out they still carry
 * the session that has ended. Who hears how it went stays to read it.
 */
export async function finishEntries(nextEvent?: string): Promise<boolean> {
  if (underWay.size === 0 && !(nextEvent && isSending())) return true
  const period = currentPeriod()
  const names = [...underWay.values()]
  const answering = Promise.all(underWay.keys())
  const arriving = nextEvent ? allSent().then(() => answering) : answering
  const answers = await showLoaderUntil(within(5000, arriving))
  // Their session has ended by another way: the next person is asked nothing.
  if (period.aborted) return false
  // More may have been entered meanwhile.
  if (answers) return answers.every(isSettled) && finishEntries(nextEvent)
  // Somebody is asked whether to send it once more.
  if (find('.question')) return false

  const asking = nextEvent ? askToWait(names, nextEvent) : askToLeave(names)
  const question = boxContent()
  const choice = await Promise.race([arriving, asking])
  closeBox(question)
  if (!choice) return false
  if (choice === 'leave') return true
  const arrived = await showLoaderUntil(arriving)
  return !period.aborted && arrived.every(isSettled) && finishEntries(nextEvent)
}

const askToWait = (names: string[], nextEvent: string) =>
  ask({
    title: text('notice'),
    message: [
      ...(names.length > 0 ? names.map(entryName) : [text('latest_data')]),
      ' ',
      text('event_waits', { '<event>': nextEvent }),
    ],
    answers: [
      ['wait_text', 'wait'],
      ['stay_text', undefined],
    ],
  })

const askToLeave = (names: string[]) =>
  ask({
    title: text('notice'),
    message: [...names.map(entryName), ' ', text('entries_under_way')],
    answers: [
      ['continue_text', 'leave'],
      ['cancel_text', undefined],
    ],
  })

const isSettled = ({ outcome }: Answer<unknown>) => ['taken', 'dropped'].includes(outcome)
