import type Squire from 'squire-rte'
import { withScheme } from './story-markup'

/**
 * Splits text from Android's keyboards into lines, and makes links of its addresses. Squire splits only pasted
 * text, and makes links only after the space key; these keyboards paste as if people typed, and report no key.
 */
export function understandAndroidKeyboard(editor: Squire, area: HTMLElement): void {
  area.addEventListener('beforeinput', (event) => {
    const { inputType, data } = event
    // Lines and addresses that come in one piece were copied.
    if (inputType !== 'insertText' || !data || !/\n|:\/\//.test(data)) return
    event.preventDefault()
    editor.insertPlainText(data, false)
  })
  const linkAfterBlank = (event: Event) => {
    const { data, isComposing } = event as InputEvent
    if (data?.endsWith(' ') && !isComposing) linkAddress(editor)
  }
  area.addEventListener('input', linkAfterBlank)
  area.addEventListener('compositionend', linkAfterBlank)
}

/** Makes a link of the address that the blank before the cursor has ended. */
function linkAddress(editor: Squire): void {
  const { startContainer: textNode, startOffset } = editor.getSelection()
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
}
