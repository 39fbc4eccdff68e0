import { createOLMboxDetailsPopUps } from '../core/dialogs/dialogs'
import { html } from '../core/drawing'
import { text } from '../core/texts/text'
import { allActivitiesId, drawAllActivities } from './my-activity'

/** Opens a dialog with all activities of the participant, which can also be changed there. */
export function showAllActivities(): void {
  createOLMboxDetailsPopUps({
    title: text('mobile_get_active_my_activity_activities_modal_title'),
    message: html`<ul id=${allActivitiesId} class="entries long"></ul>`,
    buttons: [{ text: text('mobile_modal_close') }],
  })
  drawAllActivities()
}
