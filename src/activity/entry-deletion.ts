import { createOLMboxTwo } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { entryWith, nameOf } from './entries'
import { sendEntry } from './entry-sending'

const report = (step: string) =>
  PL.gaTrackEvent('mobile get active', 'my activity', `delete activity ${step}`)

/** Deletes an activity after a confirmation. */
export function deleteActivity(id: string | number): void {
  report('icon')
  const [summary, entry] = [PL.get_active_activity_data, entryWith(id)]
  if (!summary || !entry) return
  const name = nameOf(entry, summary)
  createOLMboxTwo({
    title: text('mobile_get_active_my_activity_delete_activity_text'),
    message: name,
    close: () => report('close lightbox'),
    buttons: [
      {
        text: text('mobile_get_active_my_activity_delete_activity_yes'),
        act(dialog) {
          report('yes')
          sendEntry(dialog, {
            name,
            endpoint: 'deleteMotionActivity',
            values: { id },
            done: 'mobile_get_active_my_activity_delete_activity_success',
            isGone: () => !entryWith(id),
          })
        },
      },
      {
        text: text('mobile_get_active_my_activity_delete_activity_no'),
        onclick: () => report('no'),
      },
    ],
  })
}
