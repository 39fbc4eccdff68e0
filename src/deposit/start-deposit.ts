import { PL } from '../core/pl'
import { InitializeDeposit } from './session'
import type { DonorSearchHit } from './state'

export function startStaffDeposit(donor?: DonorSearchHit): Promise<void> {
  PL.checkConsts = donor
  PL.adminCheck = true
  return InitializeDeposit()
}
