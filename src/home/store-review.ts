import { appCfg } from '../core/config'
import { closeModal, createOLMbox } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { text } from '../core/texts/text'
import { storeReview } from '../device/store-review'

/** Asks those who have come back and shared something to rate the app, once a year at most. */
export function reviewApp(): void {
  const { app_name } = appCfg
  const hasComeBack = Number(getLocalStorageObj(`amountOfLogins${app_name}`)) >= 2
  const hasShared = Number(getLocalStorageObj(`clickedOnSendMessage${app_name}`)) === 1
  if (!hasComeBack || !hasShared || !isDue(getLocalStorageObj(`reviewedApp${app_name}`))) return

  if (storeReview.canPrompt()) storeReview.prompt()
  else offerReview()
  setLocalStorageObj(`reviewedApp${app_name}`, new Date().toString())
}

/** An unreadable date keeps people from being asked again and again. */
function isDue(lastAsked: unknown): boolean {
  if (lastAsked === undefined || lastAsked === null) return true
  const next = new Date(String(lastAsked))
  next.setFullYear(next.getFullYear() + 1)
  return Date.now() > next.getTime()
}

function offerReview(): void {
  const goToStore = () => {
    closeModal()
    launchReviewApp()
  }
  createOLMbox({
    title: text('mobile_review_app_title', { '<appname>': appCfg.app_title }),
    message: text('mobile_review_app_content'),
    buttons: [
      { text: text('mobile_review_app_button_1'), onclick: goToStore },
      { text: text('mobile_review_app_button_2'), onclick: closeModal },
    ],
  })
}

function launchReviewApp(): void {
  const ids = { ios: appCfg.store_id, android: PL.android_namespace, html5: '' }
  storeReview.openStorePage(ids[appCfg.mobileOS] ?? '')
}
