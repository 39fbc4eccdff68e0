import { takeUp, whileAway } from '../core/begun'
import { displayMsg } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { currentCheck, remainingChecks } from './checks'
import { InitializeDeposit } from './session'
import { noCredit } from './state'

type Side = 'checkFront' | 'checkBack'

/** The check at hand, and what staff have chosen to credit it to. */
function begunCheck(side: Side) {
  const { checkFront, checkBack, initialCheckAmount, isCompanyCheck } = PL
  const credit = Object.keys(noCredit()) as (keyof ReturnType<typeof noCredit>)[]
  return {
    side,
    check: { checkFront, checkBack, initialCheckAmount, isCompanyCheck },
    adminCheck: PL.adminCheck,
    partteam: PL.partteam,
    credit: Object.fromEntries(credit.map((name) => [name, PL[name]])),
    hasOthers: remainingChecks().some((check) => check !== currentCheck()),
  }
}

/** Takes the picture of one side; what is there of the check outlasts the app meanwhile. */
export const keepCheck = <Picture>(side: Side, take: () => Promise<Picture>): Promise<Picture> =>
  whileAway('check', begunCheck(side), take)

/** Begins the deposit anew with the check at which the app was ended. */
export async function takeUpCheck(): Promise<void> {
  const begun = await takeUp<ReturnType<typeof begunCheck>>('check')
  if (!begun) return
  const { side, check, adminCheck, partteam, credit, hasOthers } = begun.state
  Object.assign(PL, { adminCheck, partteam, ...credit })
  const picture = begun.picture.split(',')[1] ?? check[side]
  await InitializeDeposit({ ...check, [side]: picture })
  // They were part of the former deposit, which nobody has submitted.
  if (hasOthers) displayMsg(text('check_deposit_interrupted'), text('notice'), text('ok_text'))
}
