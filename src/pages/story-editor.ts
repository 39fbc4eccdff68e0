import { history } from 'prosemirror-history'
import { inputRules } from 'prosemirror-inputrules'
import { keymap } from 'prosemirror-keymap'
import type { Node as Part } from 'prosemirror-model'
import { EditorState, TextSelection } from 'prosemirror-state'
import { Decoration, DecorationSet, EditorView } from 'prosemirror-view'
import { draw, html, showIf } from '../core/drawing'
import type { IconName } from '../core/icon-names'
import { openLink } from '../core/links/links'
import { beginEntry } from '../core/parts/entry'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'
import { type Format, hasFormat, isInTable, listRules, toggleFormat } from './story-formats'
import { inputs, keys } from './story-keys'
import { addressOf, type Link, linksIn, withAddress } from './story-links'
import { toDocument, toMarkup } from './story-markup'
import { clipboard } from './story-pasting'
import { domParser, schema } from './story-schema'
import { selectText } from './story-selection'

/** An editor for stories, with or without markup. */
export type StoryEditor = { open(story: string): void; focus(): void; read(): string }

const { bold, italic, noLink } = schema.marks
const buttons: { icon: IconName; label: TextKey; format: Format }[] = [
  { icon: 'bold', label: 'story_editor_bold', format: bold },
  { icon: 'italic', label: 'story_editor_italic', format: italic },
  { icon: 'list-ordered', label: 'story_editor_numbered_list', format: 'ol' },
  { icon: 'list', label: 'story_editor_bulleted_list', format: 'ul' },
]
const plugins = [history(), inputRules({ rules: listRules }), keymap(keys)]

/** Returns the links of a story, except for an address that people are still typing. */
function linksOf({ doc, selection }: EditorState): Link[] {
  const links: Link[] = []
  doc.descendants((part, at) => {
    if (!part.isTextblock) return true
    const start = at + 1
    for (const { from, to, mark } of linksIn(part, selection.head - start)) {
      links.push({ from: start + from, to: start + to, mark })
    }
    return false
  })
  return links
}

/** Creates an editor for stories with markup in `area`, with its buttons in `toolbar`. */
export function richEditor(area: HTMLElement, toolbar: HTMLElement): StoryEditor {
  let opened = { story: '', doc: toDocument('') }
  const stateOf = (doc: Part) => EditorState.create({ doc, plugins })
  const view = new EditorView(
    { mount: area },
    {
      state: stateOf(opened.doc),
      ...clipboard,
      domParser,
      createSelectionBetween: selectText,
      decorations: (state) =>
        DecorationSet.create(
          state.doc,
          linksOf(state).map(({ from, to }) => Decoration.inline(from, to, { role: 'link' })),
        ),
      handleDOMEvents: {
        // `beforeinput` tells what Enter does, with every keyboard.
        keydown(_, { key, ctrlKey }) {
          if (key !== 'Enter' || ctrlKey) return false
          // After the first letter of a paragraph WebKit ignores Enter until the selection is set anew.
          const selection = getSelection()
          selection?.extend(selection.focusNode as Node, selection.focusOffset)
          return true
        },
        keypress: (_, { key }) => key === 'Enter',
        /** The browser would join the cells in which a composed word replaces text. */
        compositionstart() {
          if (view.state.selection instanceof TextSelection) return
          view.dispatch(view.state.tr.deleteSelection())
        },
        beforeinput(_, event) {
          const { inputType, data, cancelable } = event
          // Browsers tell a moment late that the cursor has moved: Enter would split the text at its former place.
          document.dispatchEvent(new Event('selectionchange'))
          // Android's keyboards paste lines as if people typed them.
          const isDone =
            cancelable && data?.includes('\n')
              ? view.pasteText(data)
              : inputs[inputType]?.(view.state, view.dispatch)
          if (isDone) event.preventDefault()
          return isDone ?? false
        },
      },
      /** A corrected word keeps its format and link. */
      handleTextInput({ state }, from, to, text) {
        const marks = state.doc.resolve(to).nodeBefore?.marks
        if (from === to || !state.selection.empty) return false
        view.dispatch(state.tr.replaceWith(from, to, schema.text(text, marks)))
        return true
      },
      dispatchTransaction(change) {
        view.updateState(view.state.apply(change))
        // `watchForms` only notices typing, but not pasting and formatting.
        if (change.docChanged && !view.state.doc.eq(opened.doc)) beginEntry(area)
        showState()
      },
    },
  )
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
  area.dataset.placeholder = plain('story_editor_placeholder')
  const shownButtons = toolbar.querySelectorAll<HTMLButtonElement>(':scope > button')
  const linkTools = toolbar.querySelector('.link')
  const addressField = toolbar.querySelector('input')

  const showState = () => {
    const { state } = view
    buttons.forEach(({ format }, at) => {
      shownButtons[at].ariaPressed = String(hasFormat(state, format))
      // Lists are disabled in tables.
      shownButtons[at].disabled = typeof format === 'string' && isInTable(state)
    })
    area.classList.toggle(
      'blank',
      state.doc.childCount === 1 && !state.doc.firstChild?.content.size,
    )
    const { head } = state.selection
    link = linksOf(state).find(({ from, to }) => from <= head && to >= head)
    showIf(link !== undefined, linkTools)
    // An address that people are typing stays.
    if (link && addressField && document.activeElement !== addressField) {
      addressField.value = addressOf(link.mark)
    }
  }

  return {
    open(story) {
      opened = { story, doc: toDocument(story) }
      // Draws all anew, as a picture that was missing the last time may load now.
      view.updateState(stateOf(toDocument('')))
      view.updateState(stateOf(opened.doc))
      showState()
    },
    focus: () => view.focus(),
    /** Returns the story; an unchanged one exactly as it was opened. */
    read: () => (view.state.doc.eq(opened.doc) ? opened.story : toMarkup(view.state.doc)),
  }
}
