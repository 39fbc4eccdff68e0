import { keyValueStore } from '../../device/key-value-store'
import { displayMsg } from '../dialogs/dialogs'
import { currentPeriod } from '../period'
import { PL } from '../pl'
import { text } from '../texts/text'

/**
 * The open attempt to link an account of another service. The service returns its code by an address that any app
 * could call, so a code is only accepted with the attempt's `state`. An attempt ends with the session and the event,
 * so that an account is never linked to another person.
 */
let attempt: { period: AbortSignal; onCode: (code: string) => void } | undefined

/** The key of the state on the device, which is still there if the phone ends the app behind the service's page. */
const stateKey = 'linkState'

/** Begins an attempt; the returned state is sent with the request, and must come back with the code. */
export function openLinkAttempt(onCode: (code: string) => void): string {
  const state = crypto.randomUUID()
  keyValueStore.set(stateKey, state)
  attempt = { period: currentPeriod(), onCode }
  return state
}

export function acceptLinkCode(code: string | null, state: string | null): void {
  if (!code || !state || state !== keyValueStore.get(stateKey)) return
  keyValueStore.remove(stateKey)
  const open = attempt
  attempt = undefined
  if (open && !open.period.aborted) open.onCode(code)
  else tellLost()
}

/** Tells people to link the account again, because the attempt has ended before its code came. */
async function tellLost(): Promise<void> {
  // The text loads after the login page.
  if (await PL.loadRooms()) displayMsg(text('link_again'), text('notice'), text('ok_text'))
}
