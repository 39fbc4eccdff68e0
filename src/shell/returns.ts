import { unfinishedDialogs } from '../core/dialogs/dialog-box'
import { isShown } from '../core/drawing'
import type { PageName } from '../core/page-names'
import { currentPage, isUnfinished, reopenPage } from '../core/pages'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { isOnline } from '../core/server/connection'
import { becomeLatest, onNextAnswer, watchForFailures } from '../core/server/request'
import { on } from '../device/events'

/** The milliseconds after which the shown data count as outdated. */
const freshness = 15 * 60_000

/** Pages with figures that others change, and what loads them again. */
const figures = {
  home: () => PL.renewHome(),
  'get-active': () => PL.renewActivity(),
  'base-fundraise': () => PL.renewDonations(),
  'general-team': () => PL.renewTeam(),
  'qmr-team': () => PL.renewSchool(),
}

/** Pages whose forms send everything they show, so they need the latest data at each return. */
const forms = {
  'general-pages': () => PL.renewPages(),
  'base-messages'(): void {
    // All messages contain the address of the participant's page.
    PL.loadPersonalPageUrl()
    if (!PL.donationsPagePreloaded) PL.getDonationFeeds()
    if (isShown('#base_messages_schedule_posts_segment')) PL.renewScheduleChoices()
  },
  'my-address': reopenPage,
  'my-personal-info': reopenPage,
  'social-channels': reopenPage,
}

const renewals: Partial<Record<PageName, () => unknown>> = { ...figures, ...forms }
const renewPage = () => renewals[currentPage()]?.()

/** Lets the app load again what it otherwise keeps, because it can be different on another day. */
function forgetYesterday(): void {
  // The messages, with the texts of their e-mails
  PL.donationsPagePreloaded = false
  // The posts to schedule, without those whose date has passed
  PL.scheduledChoices = undefined
}

/** Loads the open page's data again when people return to the app after 15 minutes or on another day. */
export function watchForReturns(): void {
  let left = new Date()
  // The day of the last return. People may use the app past midnight, so it isn't always the day on which they left.
  let day = left.toDateString()
  // The period whose data are outdated; a new period loads its own.
  let outdated: AbortSignal | undefined
  const renew = () => {
    if (outdated !== currentPeriod() || !isOnline() || isUnfinished()) return
    const isLatestTry = becomeLatest('return')
    const hasRequestFailed = watchForFailures()
    // A phone that wakes up may have no network yet. The next answer shows that it has one: if a request has
    // failed before that, the page is loaded again.
    onNextAnswer(() => {
      if (!isLatestTry()) return
      // People who have begun a form meanwhile aren't disturbed: the next `renew` loads the data.
      if (hasRequestFailed() && isUnfinished()) return
      outdated = undefined
      if (hasRequestFailed()) renewPage()
    })
    renewPage()
  }
  on('pause', () => {
    left = new Date()
  })
  on('resume', () => {
    const now = new Date()
    const isNewDay = now.toDateString() !== day
    const isLate = now.getTime() - left.getTime() >= freshness
    left = now
    day = now.toDateString()
    if (!isNewDay && !isLate && !(currentPage() in forms)) return
    outdated = currentPeriod()
    if (isNewDay) forgetYesterday()
    renew()
  })
  on('online', renew)
  // If a dialog was open at the return, the data are loaded when it closes: right after its `close` event, during
  // which it still counts as open.
  const renewBehind = ({ target }: Event) => {
    if (unfinishedDialogs().at(-1) === target) setTimeout(renew)
  }
  document.addEventListener('close', renewBehind, true)
}
