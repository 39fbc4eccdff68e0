import { closeModalTwo, createOLMboxTwo, displayMsgTwo } from '../core/dialogs'
import { sendOnce } from '../core/one-step'
import { PL } from '../core/pl'
import { text } from '../core/text'
import { loadGetActivePageData } from './hub'

const report = (step: string) =>
  PL.gaTrackEvent('mobile get active', 'my activity', `delete activity ${step}`)

/** Asks first: what is deleted can't be brought back. */
export function deleteActivity(id: string | number): void {
  report('icon')
  createOLMboxTwo({
    title: text('mobile_get_active_my_activity_delete_activity_text'),
    closeGaEvent: () => report('close lightbox'),
    buttons: [
      {
        text: text('mobile_get_active_my_activity_delete_activity_yes'),
        onclick() {
          report('yes')
          sendOnce('deleteMotionActivity', { id }, showDeleted)
        },
      },
      {
        text: text('mobile_get_active_my_activity_delete_activity_no'),
        onclick() {
          report('no')
          closeModalTwo()
        },
      },
    ],
  })
}

function showDeleted(): void {
  closeModalTwo()
  loadGetActivePageData()
  const deleted = text('mobile_get_active_my_activity_delete_activity_success')
  displayMsgTwo(deleted, text('notice'), text('close_text'))
}
