import { appCfg } from '../core/config'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'

const owners = (): string[] => getLocalStorageObj('healthDataOwners') ?? []
const participant = () => String(appCfg.user_esid)

/**
 * The phone answers with the health data of whoever carries it. They count for who has linked them
 * here, and not by themselves for the next person who signs in on the same phone.
 */
export const ownsHealthData = (): boolean =>
  owners().length === 0 || owners().includes(participant())

export function claimHealthData(others = owners()): void {
  setLocalStorageObj('healthDataOwners', [...new Set([...others, participant()])])
}
