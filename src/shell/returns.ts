import { unfinishedBoxes } from '../core/dialogs/dialog-box'
import { isShown } from '../core/drawing'
import type { PageName } from '../core/page-names'
import { currentPage, isUnfinished, reopenPage } from '../core/pages'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { isOnline } from '../core/server/connection'
import { isLatest, onNextAnswer, watchAnswers } from '../core/server/request'
import { on } from '../device/events'

/** So long, in milliseconds, what shows counts as new. */
const freshness = 15 * 60_000

/** The pages with figures that others change; all that people have opened there stays. */
const figures = {
  home: () => PL.renewHome(),
  'get-active': () => PL.renewActivity(),
  'base-fundraise': () => PL.renewDonations(),
  'general-team': () => PL.renewTeam(),
  'qmr-team': () => PL.renewSchool(),
}

/** What they send is all that they show: it has to be the latest at each return. */
const forms = {
  'general-pages': () => PL.renewPages(),
  'base-messages'(): void {
    // Each message leads to its writer's page.
    PL.loadPersonalPageUrl()
    if (isShown('#base_messages_schedule_posts_segment')) PL.renewScheduleChoices()
  },
  'my-address': reopenPage,
  'my-personal-info': reopenPage,
  'social-channels': reopenPage,
}

const renewals: Partial<Record<PageName, () => unknown>> = { ...figures, ...forms }
const renewPage = () => renewals[currentPage()]?.()

/** Whoever returns after a while, or on another day, finds the latest figures, and is where they were. */
export function watchForReturns(): void {
  let left = new Date()
  // The next person, or event, begins with the latest.
  let outdated: AbortSignal | undefined
  const renew = () => {
    if (outdated !== currentPeriod() || !isOnline() || isUnfinished()) return
    const isNewest = isLatest('return')
    const hasLost = watchAnswers()
    // A phone learns late that it has lost its network, or never: then this waits for the next answer.
    onNextAnswer(() => {
      if (!isNewest() || (hasLost() && isUnfinished())) return
      outdated = undefined
      if (hasLost()) renewPage()
    })
    renewPage()
  }
  on('pause', () => {
    left = new Date()
  })
  on('resume', () => {
    const now = new Date()
    const isNewDay = now.toDateString() !== left.toDateString()
    const isLate = now.getTime() - left.getTime() >= freshness
    left = now
    if (!isNewDay && !isLate && !(currentPage() in forms)) return
    outdated = currentPeriod()
    renew()
  })
  on('online', renew)
  // Whoever had left a box open finishes there first; the notice that nothing has come held nothing up.
  const renewBehind = ({ target }: Event) => {
    if (unfinishedBoxes().at(-1) === target) setTimeout(renew)
  }
  document.addEventListener('close', renewBehind, true)
}
