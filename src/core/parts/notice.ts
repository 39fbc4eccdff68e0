import type { TextKey } from '../../strings'
import { type Content, draw, find, html, nothing } from '../drawing'
import type { IconName } from '../icon-names'
import { plain, text } from '../texts/text'

/** A card in place of an empty or missing list. */
export function notice(icon: IconName, message: Content, button: Content = nothing): Content {
  return html`<div class="card empty">
    <i class="icon-${icon}"></i>
    <p>${message}</p>
    ${button}
  </div>`
}

export const emptyNotice = (icon: IconName, message: TextKey): Content =>
  notice(icon, text(message))

/** The card that shows while a list loads. */
export const loadingNotice = (): Content =>
  html`<div class="card empty">
    <div class="pl-ui-loader" role="progressbar" aria-label=${plain('loading_text')}></div>
  </div>`

/** The card that shows if a list couldn't be loaded, with a button to retry. */
export const failureNotice = (retry: () => unknown): Content =>
  notice(
    'triangle-alert',
    text('time_out'),
    html`<button class="btn small" @click=${retry}>${text('retry_text')}</button>`,
  )

/** Shows a notice in place of a list, unless the list still has rows from the last visit. */
export function showInPlaceOfList(list: string, notice: Content): void {
  if (!find(`${list} > :not(.empty)`)) draw(list, notice)
}
