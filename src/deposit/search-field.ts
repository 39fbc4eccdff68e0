import { type Content, html } from '../core/drawing'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'

type SearchField = { id: string; label: TextKey; name: string }

/** A field of the staff's searches, with the placeholder "search"; `name` is its name in analytics. */
export const searchField = (
  { id, label, name }: SearchField,
  reportTap: (name: string) => void,
): Content => html`<label>
  <span>${text(label)}</span>
  <input id=${id} autocomplete="off" autocorrect="off" spellcheck="false" @click=${() => reportTap(name)}
    placeholder=${plain('mobile_check_deposit_admin_find_event_textarea')} />
</label>`
