import { closing, createOLMboxWarning } from '../core/dialogs/dialogs'
import { text } from '../core/texts/text'
import { report, staffSpace } from './report'
import { dropDeposit, endDeposit } from './session'

const action = 'review deposit'

/** Giving up a deposit loses all its checks. */
function ask(giveUp: () => void, stay?: () => void): void {
  let isGivenUp = false
  createOLMboxWarning({
    title: text('mobile_check_deposit_rd_cancel_popup_title'),
    message: text('mobile_check_deposit_rd_cancel_popup_message'),
    buttons: [
      closing(text('mobile_check_deposit_rd_cancel_popup_continue'), () =>
        report(
          [staffSpace, action, 'cancel lightbox continue working'],
          'review cancel continue check deposit',
        ),
      ),
      closing(text('mobile_check_deposit_rd_cancel_popup_cancel'), () => {
        isGivenUp = true
        report(
          [staffSpace, action, 'cancel lightbox cancel deposit'],
          'review cancel confirm check deposit',
        )
        giveUp()
      }),
    ],
    // The box closes before its button acts.
    gone: () => queueMicrotask(() => isGivenUp || stay?.()),
  })
}

export const askToCancel = (): void => ask(endDeposit)

/** Something else is about to turn the page: then the deposit ends where it stands. */
export const mayLeaveDeposit = (): Promise<boolean> =>
  new Promise((resolve) => {
    const giveUp = () => {
      dropDeposit()
      resolve(true)
    }
    ask(giveUp, () => resolve(false))
  })
