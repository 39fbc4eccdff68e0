import type Squire from 'squire-rte'
import { withScheme } from './story-markup'

/**
 * The editor splits lines at a `paste` event, and makes a link at a key named " ". Android's keyboards put in their
 * clipboard as typed text, and their keys have no names.
 */
export function understandAndroidKeyboard(editor: Squire, area: HTMLElement): void {
  area.addEventListener('beforeinput', (event) => {
    const { inputType, data } = event
    // Lines and addresses that come in one piece were copied.
    if (inputType !== 'insertText' || !data || !/\n|:\/\//.test(data)) return
    event.preventDefault()
    editor.insertPlainText(data, false)
  })
  const onWritten = (event: Event) => {
    const { data, isComposing } = event as InputEvent
    if (data?.endsWith(' ') && !isComposing) linkAddress(editor)
  }
  area.addEventListener('input', onWritten)
  area.addEventListener('compositionend', onWritten)
}

/** Makes a link of the address that the blank before the cursor has ended. */
function linkAddress(editor: Squire): void {
  const { startContainer: words, startOffset } = editor.getSelection()
  if (!(words instanceof Text) || editor.hasFormat('A')) return
  const word = /\S+\s$/.exec(words.data.slice(0, startOffset))
  const address = word && editor.linkRegExp.exec(word[0])
  if (!address) return
  const range = document.createRange()
  range.setStart(words, word.index + address.index)
  range.setEnd(words, word.index + address.index + address[0].length)
  const link = document.createElement('a')
  link.href = withScheme(address[0])
  range.surroundContents(link)
}
