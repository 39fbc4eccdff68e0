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
    if (isComposing) return
    followAddress(editor, data ?? '')
    if (data?.endsWith(' ')) linkAddress(editor)
  }
  area.addEventListener('input', linkTyped)
  area.addEventListener('compositionend', linkTyped)
}

const withoutScheme = (address: string) => address.replace(/^(?:mailto:|https?:\/\/)/i, '')

/** Lets the link of an address follow what people change within the address, or type right behind it. */
function followAddress(editor: Squire, typed: string): void {
  const cursor = editor.getSelection()
  const { startContainer: node, startOffset } = cursor
  const isWithin = node.parentNode instanceof HTMLAnchorElement
  const link = isWithin ? node.parentNode : node.previousSibling
  if (!(node instanceof Text && link instanceof HTMLAnchorElement)) return
  const begun = isWithin ? '' : link.textContent
  const text = begun + node.data
  const at = begun.length + startOffset
  // The link leads to its words if these have changed only at the cursor.
  const target = withoutScheme(link.getAttribute('href') ?? '')
  const before = withoutScheme(text.slice(0, at - typed.length))
  const isAddress = isWithin
    ? target.startsWith(before) && target.endsWith(text.slice(at))
    : target === withoutScheme(begun)
  const address = editor.linkRegExp.exec(isWithin ? text : text.slice(0, at))?.[0]
  if (!isAddress || !address || withoutScheme(address) === target) return
  link.href = withScheme(address)
  const rest = new Text(text.slice(address.length))
  if (isWithin) node.data = address
  else {
    link.textContent = address
    node.remove()
  }
  link.after(rest)
  if (at > address.length) cursor.setStart(rest, at - address.length)
  else cursor.setStart(link.firstChild ?? link, at)
  cursor.collapse(true)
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
