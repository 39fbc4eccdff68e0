import { address } from '../core/server/request'
import { toPlatform } from '../core/server/save'
import { personHere, stored } from '../core/store'
import { enableDisableMotionUI, isAccountLinked } from './display'
import { tellLost } from './sources'

const onDevice = stored<string[]>('healthDataOwners', 'device', [])
const owners = (): string[] => onDevice.read() ?? []
const participant = () => String(personHere())

/**
 * The phone answers with the health data of whoever carries it. They count for who has linked them
 * here, and not by themselves for the next person who signs in on the same phone.
 */
export const ownsHealthData = (): boolean =>
  owners().length === 0 || owners().includes(participant())

export function claimHealthData(others = owners()): void {
  onDevice.keep([...new Set([...others, participant()])])
}

const calls = { apple: 'userAppleHealthUpdate', google: 'userGoogleFitUpdate' }
type PhoneSource = keyof typeof calls

export const tellLink = (source: PhoneSource, authorize: boolean) =>
  toPlatform(address(calls[source]), { data: { authorize, ajax: 1 } })

/** At each visit: what the phone says shows at once, unless the platform refuses it then. */
export async function showPhoneLink(source: PhoneSource, isLinked: boolean): Promise<void> {
  enableDisableMotionUI(isLinked || isAccountLinked())
  const { outcome } = await tellLink(source, isLinked)()
  if (outcome === 'refused' && isLinked) enableDisableMotionUI(isAccountLinked())
  if (outcome === 'unanswered' && source === 'google') tellLost(source)
}
