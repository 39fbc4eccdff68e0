import type Squire from 'squire-rte'
import { withScheme } from './story-markup'

/**
 * Splits text from keyboards into lines, and makes links of its addresses. Squire splits only pasted text, and makes
 * links only after the space key; Android's keyboards paste as if people typed, and report no key.
 */
export function understandKeyboards(editor: Squire, area: HTMLElement): void {
  area.addEventListener('beforeinput', (event) => {
    const { inputType, data } = event
    // Lines and addresses that come in one piece were copied.
    if (inputType !== 'insertText' || !data || !/\n|:\/\//.test(data)) return
    event.preventDefault()
    editor.insertPlainText(data, false)
  })
  const linkTyped = (event: Event) => {
    const { data, isComposing } = event as InputEvent
    if (!data || isComposing) return
    extendLink(editor)
    if (data.endsWith(' ')) linkAddress(editor)
  }
  area.addEventListener('input', linkTyped)
  area.addEventListener('compositionend', linkTyped)
}

/** Extends the link of an address if people delete the blank behind it, and go on typing. */
function extendLink(editor: Squire): void {
  const cursor = editor.getSelection()
  const { startContainer: textNode, startOffset } = cursor
  const link = textNode.previousSibling
  if (!(textNode instanceof Text && link instanceof HTMLAnchorElement)) return
  const begun = link.textContent
  if (link.getAttribute('href') !== withScheme(begun)) return
  const address = editor.linkRegExp.exec(begun + textNode.data.slice(0, startOffset))?.[0] ?? ''
  const added = address.length - begun.length
  if (added <= 0) return
  textNode.deleteData(0, added)
  link.textContent = address
  link.href = withScheme(address)
  if (added < startOffset) return
  // Squire notices that people delete a letter of the address only if the cursor is within the link.
  cursor.selectNodeContents(link)
  cursor.collapse()
  editor.setSelection(cursor)
}

/** Makes a link of the address that the blank before the cursor has ended. */
function linkAddress(editor: Squire): void {
  const cursor = editor.getSelection()
  const { startContainer: textNode, startOffset } = cursor
  if (!(textNode instanceof Text) || editor.hasFormat('A')) return
  const word = /\S+\s$/.exec(textNode.data.slice(0, startOffset))
  const address = word && editor.linkRegExp.exec(word[0])
  if (!address) return
  const range = document.createRange()
  range.setStart(textNode, word.index + address.index)
  range.setEnd(textNode, word.index + address.index + address[0].length)
  const link = document.createElement('a')
  link.href = withScheme(address[0])
  range.surroundContents(link)
  // WebKit leaves the cursor before the link.
  editor.setSelection(cursor)
}
