import type { TextKey } from '../../strings'
import { type Content, draw, find, html, nothing } from '../drawing'
import type { IconName } from '../icon-names'
import { plain, text } from '../texts/text'

/** What stands in the place of a list that is empty or did not arrive. */
export function notice(icon: IconName, message: Content, button: Content = nothing): Content {
  return html`<div class="card empty">
    <i class="icon-${icon}"></i>
    <p>${message}</p>
    ${button}
  </div>`
}

export const emptyNotice = (icon: IconName, message: TextKey): Content =>
  notice(icon, text(message))

/** The content is on its way. */
export const loadingNotice = (): Content =>
  html`<div class="card empty">
    <div class="pl-ui-loader" role="progressbar" aria-label=${plain('loading_text')}></div>
  </div>`

/** The list did not arrive: it can be asked for again. */
export const failureNotice = (retry: () => unknown): Content =>
  notice(
    'triangle-alert',
    text('time_out'),
    html`<button class="btn small" @click=${retry}>${text('retry_text')}</button>`,
  )

/** What an earlier visit has listed says more than a notice, and stays. */
export function showInPlaceOfList(list: string, notice: Content): void {
  if (!find(`${list} > :not(.empty)`)) draw(list, notice)
}
