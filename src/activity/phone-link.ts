import { address } from '../core/server/request'
import { toPlatform } from '../core/server/save'
import { personHere, stored } from '../core/store'
import { enableDisableMotionUI, isAccountLinked } from './display'
import { tellUnanswered } from './sources'

/** The participants who have linked this phone's health data. */
const onDevice = stored<string[]>('healthDataOwners', 'device', { type: 'list' })
const owners = (): string[] => onDevice.read() ?? []
const participant = () => String(personHere())

/**
 * Whether the phone's health data count for the signed-in participant. The phone gives them to everybody who
 * signs in, so once somebody has linked them on this phone, they only count for people who have.
 */
export const mayUseHealthData = (): boolean =>
  owners().length === 0 || owners().includes(participant())

/** Adds the participant to the owners of the phone's health data. */
export function claimHealthData(): void {
  onDevice.keep([...new Set([...owners(), participant()])])
}

/** Makes the participant the only owner, as a phone has only one Google Fit account. */
export function takeOverHealthData(): void {
  onDevice.keep([participant()])
}

const calls = { apple: 'userAppleHealthUpdate', google: 'userGoogleFitUpdate' }
type PhoneSource = keyof typeof calls

/** Tells the platform whether the phone's data are linked. */
export const tellLink = (source: PhoneSource, authorize: boolean) =>
  toPlatform(address(calls[source]), { data: { authorize, ajax: 1 } })()

/**
 * Tells the platform whether the phone's data are linked. The app shows the activity figures, or the panel for
 * linking, before the answer; after a refused link the panel returns.
 */
export async function tellAndShowLink(source: PhoneSource, isLinked: boolean): Promise<void> {
  enableDisableMotionUI(isLinked || isAccountLinked())
  const { outcome } = await tellLink(source, isLinked)
  if (outcome === 'refused' && isLinked) enableDisableMotionUI(isAccountLinked())
  // With Apple, the upload that follows tells people of a missing answer.
  if (outcome === 'unanswered' && source === 'google') tellUnanswered(source)
}
