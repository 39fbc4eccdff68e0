import { TextSelection } from 'prosemirror-state'
import type { EditorView } from 'prosemirror-view'
import { draw, html, showIf } from '../core/drawing'
import type { IconName } from '../core/icon-names'
import { openLink } from '../core/links/links'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'
import { type Format, hasFormat, isInFrame, toggleFormat } from './story-formats'
import { addressOf, type Link, linksOf, withAddress } from './story-links'
import { schema } from './story-schema'

const { bold, italic, noLink } = schema.marks
const buttons: { icon: IconName; label: TextKey; format: Format }[] = [
  { icon: 'bold', label: 'story_editor_bold', format: bold },
  { icon: 'italic', label: 'story_editor_italic', format: italic },
  { icon: 'list-ordered', label: 'story_editor_numbered_list', format: 'ol' },
  { icon: 'list', label: 'story_editor_bulleted_list', format: 'ul' },
]

/** Draws the buttons of a story's editor and the field for a link's address; returns what shows their state. */
export function drawToolbar(toolbar: HTMLElement, view: EditorView): () => void {
  /** The link at the cursor */
  let link: Link | undefined

  const toggle = (format: Format) => {
    toggleFormat(format)(view.state, view.dispatch)
    view.focus()
  }
  const changeLink = (event: Event) => {
    const address = (event.target as HTMLInputElement).value.trim()
    if (!address) return removeLink()
    if (!link) return
    const changed = withAddress(link.mark, address)
    view.dispatch(view.state.tr.addMark(link.from, link.to, changed))
  }
  const removeLink = () => {
    if (!link) return
    const change = view.state.tr.addMark(link.from, link.to, noLink.create())
    view.dispatch(change.setSelection(TextSelection.create(change.doc, link.to)))
    // If people have emptied the address and tapped elsewhere, the focus is on its way there.
    if (document.activeElement !== document.body) view.focus()
  }
  const openAddress = () => openLink(link && addressOf(link.mark))

  // Keeps the focus in the editor while people tap its buttons, so that the keyboard stays open.
  const keepFocus = (event: Event) => event.preventDefault()
  draw(
    toolbar,
    html`
      ${buttons.map(
        ({ icon, label, format }) => html`<button
          class="icon-button"
          aria-label=${plain(label)}
          aria-pressed="false"
          @mousedown=${keepFocus}
          @click=${() => toggle(format)}
        ><i class="icon-${icon}"></i></button>`,
      )}
      <div class="link hidden">
        <input
          type="url"
          inputmode="url"
          autocapitalize="none"
          aria-label=${plain('story_editor_link')}
          @change=${changeLink}
        />
        <button class="icon-button" aria-label=${plain('story_editor_open_link')}
          @click=${openAddress}
        ><i class="icon-external-link"></i></button>
        <button class="icon-button" aria-label=${plain('story_editor_remove_link')}
          @mousedown=${keepFocus} @click=${removeLink}
        ><i class="icon-x"></i></button>
      </div>`,
  )
  const shownButtons = toolbar.querySelectorAll<HTMLButtonElement>(':scope > button')
  const linkTools = toolbar.querySelector('.link')
  const addressField = toolbar.querySelector('input')

  return () => {
    const { state } = view
    buttons.forEach(({ format }, at) => {
      shownButtons[at].ariaPressed = String(hasFormat(state, format))
      // Lists are disabled in tables and captions.
      shownButtons[at].disabled = typeof format === 'string' && isInFrame(state)
    })
    const { head } = state.selection
    link = linksOf(state).find(({ from, to }) => from <= head && to >= head)
    showIf(link !== undefined, linkTools)
    // An address that people are typing stays.
    if (link && addressField && document.activeElement !== addressField) {
      addressField.value = addressOf(link.mark)
    }
  }
}
