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
  // People who delete the blank behind an address may go on with the address.
  let hasDeleted = false
  const linkTyped = (event: Event) => {
    const { data, inputType, isComposing } = event as InputEvent
    if (isComposing) return
    if (data && hasDeleted) extendLink(editor, data)
    if (data?.endsWith(' ')) linkAddress(editor)
    hasDeleted = inputType?.startsWith('delete') || (hasDeleted && !data?.endsWith(' '))
  }
  area.addEventListener('input', linkTyped)
  area.addEventListener('compositionend', linkTyped)
}

/** Extends the link of an address by what people have typed right behind it. */
function extendLink(editor: Squire, typed: string): void {
  const cursor = editor.getSelection()
  const { startContainer: textNode, startOffset } = cursor
  const link = textNode.previousSibling
  if (!(textNode instanceof Text && link instanceof HTMLAnchorElement)) return
  const begun = link.textContent
  // Squire's own links of addresses begin with "http:".
  if (![withScheme(begun), `http://${begun}`].includes(link.getAttribute('href') ?? '')) return
  // An address can't end with a full stop, for example, but go on after it.
  const untaken = textNode.data.slice(0, startOffset - typed.length)
  const address = editor.linkRegExp.exec(begun + untaken + typed)
  const added = (address?.[0].length ?? 0) - begun.length
  if (/[\s'’]/.test(untaken) || address?.index !== 0 || added <= 0) return
  textNode.deleteData(0, added)
  link.append(address[0].slice(begun.length))
  link.normalize()
  link.href = withScheme(address[0])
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
