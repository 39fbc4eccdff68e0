import { displayMsg } from '../core/dialogs/dialogs'
import { currentPeriod } from '../core/period'
import { save } from '../core/server/save'
import { text } from '../core/texts/text'
import { health } from '../device/health'
import type { TextKey } from '../strings'
import { getAppleHealthData } from './apple-health-upload'
import { showLinked } from './display'
import { claimHealthData, mayUseHealthData, tellAndShowLink, tellLink } from './phone-link'
import { linkEntry } from './sources'

const isAuthorised = () => health.isAuthorised().catch(() => false)

/** Asks for access to the phone's health data. iOS shows the question only once, and keeps the answer. */
export async function appleHealthConnectAuthorization(): Promise<void> {
  const period = currentPeriod()
  const isAvailable = await health.isAvailable().catch(() => false)
  if (period.aborted) return
  if (!isAvailable) {
    tellAndShowLink('apple', false)
    return showMessage('home_page_motion_apple_not_available')
  }
  await health.authorise().catch(() => {})
  const isAllowed = await isAuthorised()
  if (period.aborted) return
  if (!isAllowed) {
    tellAndShowLink('apple', false)
    return showMessage('home_page_motion_apple_not_authorized')
  }
  // On a phone that several people use, the data only count for those who have linked them.
  claimHealthData()
  const { isTaken } = await save({ ...linkEntry('apple'), send: () => tellLink('apple', true) })
  if (!isTaken) return
  showLinked()
  getAppleHealthData()
}

const showMessage = (message: TextKey) => displayMsg(text(message), '', text('ok_text'))

/** Looks at each visit whether the phone's health data are linked, and uploads the new ones. */
export async function checkAppleHealth(): Promise<void> {
  const period = currentPeriod()
  const isLinked = (await isAuthorised()) && mayUseHealthData()
  if (period.aborted) return
  tellAndShowLink('apple', isLinked)
  if (!isLinked) return
  // Data that nobody has linked yet are this participant's from now on.
  claimHealthData()
  getAppleHealthData()
}
