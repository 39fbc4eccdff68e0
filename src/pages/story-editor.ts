import { history } from 'prosemirror-history'
import { inputRules } from 'prosemirror-inputrules'
import { keymap } from 'prosemirror-keymap'
import { EditorState } from 'prosemirror-state'
import { Decoration, DecorationSet, EditorView, type NodeView } from 'prosemirror-view'
import { beginEntry } from '../core/parts/entry'
import { plain } from '../core/texts/text'
import { listRules } from './story-formats'
import { inputs, keys } from './story-keys'
import { linksOf } from './story-links'
import { toDocument, toMarkup } from './story-markup'
import { clipboard } from './story-pasting'
import { domParser, type Part, schema } from './story-schema'
import { selectText } from './story-selection'
import { drawToolbar } from './story-toolbar'

// To understand the editor, read `story-schema.ts` first, which names the parts of a story, and then `story-markup.ts`,
// which reads and writes them.

/** An editor for stories, with or without markup. */
export type StoryEditor = { open(story: string): void; focus(): void; read(): string }

const plugins = [history(), inputRules({ rules: listRules }), keymap(keys)]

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
      // An empty paragraph has the size 2.
      attributes: ({ doc }) => ({ class: doc.content.size === 2 ? 'blank' : '' }),
      decorations: (state) =>
        DecorationSet.create(
          state.doc,
          linksOf(state).map(({ from, to }) => Decoration.inline(from, to, { role: 'link' })),
        ),
      nodeViews: {
        // A missing picture gets a class. ProseMirror would then draw its figure anew, and load the picture again, without
        // end.
        frame: (part) => ({
          ...(part.type.spec.toDOM?.(part) as NodeView),
          ignoreMutation: ({ type }) => type === 'attributes',
        }),
      },
      handleDOMEvents: {
        // Keyboards on phones don't always report Enter as a key, so `beforeinput` handles it.
        keydown(_, { key, ctrlKey }) {
          if (key !== 'Enter' || ctrlKey) return false
          // After the first letter of a paragraph WebKit ignores Enter until the selection is set anew.
          const selection = getSelection()
          if (!view.composing) selection?.extend(selection.focusNode as Node, selection.focusOffset)
          return true
        },
        // ProseMirror would prevent Enter if several paragraphs are selected.
        keypress: (_, { key }) => key === 'Enter',
        beforeinput(_, event) {
          const { inputType, data, cancelable } = event
          // Browsers tell a moment late that the cursor has moved: Enter would split the text at its former place.
          if (inputs[inputType]) document.dispatchEvent(new Event('selectionchange'))
          const { state, dispatch } = view
          const { $anchor, $head } = state.selection
          // Android's keyboards paste lines as if people typed them. And if text replaces parts of several paragraphs,
          // browsers would keep the looks of each, and turn films into pictures. A composed word can't be prevented.
          const isOurs = cancelable && data && (data.includes('\n') || !$anchor.sameParent($head))
          const isDone = isOurs ? view.pasteText(data) : inputs[inputType]?.(state, dispatch)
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
        // A change, also an undone one, leaves the usual kind of selection, with which cells would be joined.
        const { $anchor, $head, empty } = change.selection
        if (!empty) change.setSelection(selectText(null, $anchor, $head))
        view.updateState(view.state.apply(change))
        // `watchForms` only notices typing, but not pasting and formatting.
        if (change.docChanged && !view.state.doc.eq(opened.doc)) beginEntry(area)
        showState()
      },
    },
  )
  const showState = drawToolbar(toolbar, view)
  area.dataset.placeholder = plain('story_editor_placeholder')
  let height = 0
  new ResizeObserver(() => {
    // An open keyboard leaves less room, so the cursor may be out of sight.
    if (area.offsetHeight < height) view.dispatch(view.state.tr.scrollIntoView())
    height = area.offsetHeight
  }).observe(area)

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
