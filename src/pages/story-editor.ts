import Squire from 'squire-rte'
import { draw, html, showIf } from '../core/drawing'
import type { IconName } from '../core/icon-names'
import { openLink } from '../core/links/links'
import { beginEntry } from '../core/parts/entry'
import { cleanMarkup } from '../core/texts/outside-markup'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'
import { understandKeyboards } from './keyboards'
import { forEditor, fromEditor, removeStyles, withScheme } from './story-markup'

/** An editor for stories, with or without markup. */
export type StoryEditor = { open(story: string): void; focus(): void; read(): string }

type Format = { tag: string; icon: IconName; label: TextKey; add(): unknown; remove(): unknown }

class Writer extends Squire {
  /**
   * Begins a new line and scrolls to it. Squire would set the line in bold or italics again if people had
   * switched that off at the end of the line before.
   */
  override splitBlock(lineBreakOnly: boolean, range?: Range): this {
    const [wasBold, wasItalic] = [this.hasFormat('B'), this.hasFormat('I')]
    super.splitBlock(lineBreakOnly, range)
    if (!wasBold && this.hasFormat('B')) this.removeBold()
    if (!wasItalic && this.hasFormat('I')) this.removeItalic()
    elementAt(this.getSelection())?.scrollIntoView({ block: 'nearest' })
    return this
  }
}

/** Creates an editor for stories with markup in `area`, with its buttons in `toolbar`. */
export function richEditor(area: HTMLElement, toolbar: HTMLElement): StoryEditor {
  const editor = new Writer(area, {
    blockTag: 'P',
    sanitizeToDOMFragment: readMarkup,
    didError: reportError,
  })
  editor.addEventListener('willPaste', (event) => {
    const { detail } = event as CustomEvent<{ fragment: DocumentFragment }>
    // Bold and italic text stays, because Squire has already turned these styles into elements.
    detail.fragment = removeStyles(detail.fragment)
  })
  understandKeyboards(editor, area)

  const formats: Format[] = [
    {
      tag: 'B',
      icon: 'bold',
      label: 'story_editor_bold',
      add: () => editor.bold(),
      remove: () => editor.removeBold(),
    },
    {
      tag: 'I',
      icon: 'italic',
      label: 'story_editor_italic',
      add: () => editor.italic(),
      remove: () => editor.removeItalic(),
    },
    {
      tag: 'OL',
      icon: 'list-ordered',
      label: 'story_editor_numbered_list',
      add: () => editor.makeOrderedList(),
      remove: () => editor.removeList(),
    },
    {
      tag: 'UL',
      icon: 'list',
      label: 'story_editor_bulleted_list',
      add: () => editor.makeUnorderedList(),
      remove: () => editor.removeList(),
    },
  ]
  /** The link that contains the cursor. Squire makes links by itself, of addresses that people type or paste. */
  let link: HTMLAnchorElement | undefined

  const toggle = ({ tag, add, remove }: Format) => {
    if (editor.hasFormat(tag)) remove()
    else add()
    editor.focus()
    showState()
  }
  const changeLink = (event: Event) => {
    const address = (event.target as HTMLInputElement).value.trim()
    if (!address) return removeLink()
    editor.saveUndoState()
    link?.setAttribute('href', withScheme(address))
  }
  const removeLink = () => {
    if (!link) return
    editor.saveUndoState()
    link.before(...link.childNodes)
    // The cursor takes the place of the link, behind its words.
    const cursor = document.createRange()
    cursor.selectNode(link)
    cursor.deleteContents()
    editor.setSelection(cursor)
    showState()
    // If people have emptied the address and tapped elsewhere, the focus is on its way there.
    if (document.activeElement !== document.body) editor.focus()
  }
  const openAddress = () => openLink(link?.getAttribute('href') ?? undefined)

  // Keeps the focus in the editor while people tap its buttons, so that the keyboard stays open.
  const keepFocus = (event: Event) => event.preventDefault()
  draw(
    toolbar,
    html`
      ${formats.map(
        (format) => html`<button
          class="icon-button"
          aria-label=${plain(format.label)}
          aria-pressed="false"
          @mousedown=${keepFocus}
          @click=${() => toggle(format)}
        ><i class="icon-${format.icon}"></i></button>`,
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
  const buttons = [...toolbar.querySelectorAll<HTMLButtonElement>(':scope > button')]
  const linkTools = toolbar.querySelector('.link')
  const addressField = toolbar.querySelector('input')

  const showState = () => {
    // Lists are disabled in tables, whose cells they would break.
    const isInTable = editor.hasFormat('TABLE')
    formats.forEach(({ tag }, at) => {
      buttons[at].ariaPressed = String(editor.hasFormat(tag))
      buttons[at].disabled = isInTable && ['OL', 'UL'].includes(tag)
    })
    area.classList.toggle('blank', !area.textContent?.trim() && !area.querySelector('img, li'))
    link = linkAt(editor.getSelection())
    showIf(link !== undefined, linkTools)
    // An address that people are typing stays.
    if (link && addressField && document.activeElement !== addressField) {
      addressField.value = link.getAttribute('href') ?? ''
    }
  }
  for (const change of ['pathChange', 'select', 'cursor', 'input']) {
    editor.addEventListener(change, showState)
  }

  let opened = { story: '', shown: '' }
  /** The markup in the editor, without the class of pictures that can't be loaded: it is no change of the story. */
  const shownStory = () => editor.getHTML().replace(/("kept-\S+) missing"/g, '$1"')
  // `watchForms` only notices typing; this event also comes after pasting and formatting.
  editor.addEventListener('input', () => {
    if (shownStory() !== opened.shown) beginEntry(area)
  })
  return {
    open(story) {
      editor.setHTML(forEditor(story))
      opened = { story, shown: shownStory() }
      showState()
    },
    focus: () => editor.focus(),
    /** Returns the story; an unchanged one exactly as it was opened. */
    read() {
      const shown = shownStory()
      return shown === opened.shown ? opened.story : fromEditor(shown)
    },
  }
}

/**
 * Cleans the markup of opened stories and of pasted text, whose styles Squire then converts into bold and italic
 * text. Classes stay, because those of `forEditor` name the original markup of a story.
 */
function readMarkup(markup: string): DocumentFragment {
  const template = document.createElement('template')
  template.innerHTML = cleanMarkup(markup, ['class'])
  // Google Docs wraps copied text in a `b` element that isn't bold.
  for (const wrapper of template.content.querySelectorAll<HTMLElement>('b[style]')) {
    if (wrapper.style.fontWeight === 'normal') wrapper.replaceWith(...wrapper.childNodes)
  }
  return document.importNode(template.content, true)
}

const elementAt = ({ startContainer }: Range) =>
  startContainer instanceof Element ? startContainer : startContainer.parentElement

const linkAt = (cursor: Range) =>
  elementAt(cursor)?.closest<HTMLAnchorElement>('a[href]') ?? undefined
