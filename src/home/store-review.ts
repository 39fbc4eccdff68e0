import { appCfg } from '../core/config'
import { createOLMbox } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { stored } from '../core/store'
import { text } from '../core/texts/text'
import { storeReview } from '../device/store-review'

const logins = stored('amountOfLogins', 'edition')
/** 1 once people have shared a message. */
const shared = stored('clickedOnSendMessage', 'edition')
const lastReview = stored<string>('reviewedApp', 'edition')

/** Asks for a rating in the store, at most once a year, from the second sign-in on and after a shared message. */
export function reviewApp(): void {
  const hasComeBack = Number(logins.read()) >= 2
  const hasShared = Number(shared.read()) === 1
  if (!hasComeBack || !hasShared || !isDue(lastReview.read())) return

  if (storeReview.canPrompt()) storeReview.prompt()
  else offerReview()
  lastReview.keep(new Date().toString())
}

/** Returns whether people were never asked, or over a year ago. With an unreadable date they aren't asked again. */
function isDue(lastAsked: unknown): boolean {
  if (lastAsked === undefined || lastAsked === null) return true
  const next = new Date(String(lastAsked))
  next.setFullYear(next.getFullYear() + 1)
  return Date.now() > next.getTime()
}

function offerReview(): void {
  createOLMbox({
    title: text('mobile_review_app_title', { '<appname>': appCfg.app_title }),
    message: text('mobile_review_app_content'),
    buttons: [
      { text: text('mobile_review_app_button_1'), onclick: launchReviewApp },
      { text: text('mobile_review_app_button_2') },
    ],
  })
}

function launchReviewApp(): void {
  const ids = { ios: appCfg.store_id, android: PL.android_namespace, html5: '' }
  storeReview.openStorePage(ids[appCfg.mobileOS] ?? '')
}
