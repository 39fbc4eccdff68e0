/** How far down the screen somebody writes: a long text reaches beneath any notice. */
export function writtenLine(field: Element): number {
  const { top } = field.getBoundingClientRect()
  if (field instanceof HTMLTextAreaElement) return top + heightBefore(field)
  const written = field.matches('[contenteditable]') && getSelection()?.getRangeAt(0).cloneRange()
  if (!written) return top
  written.setStart(field, 0)
  // An empty line has no letters: it is where its paragraph is.
  const { endContainer } = written
  const isEmpty = endContainer instanceof Element && endContainer !== field
  return Math.max(top, (isEmpty ? endContainer : written).getBoundingClientRect().bottom)
}

/** A copy that ends where they write tells what lies above: a browser doesn't. */
function heightBefore(field: HTMLTextAreaElement): number {
  const copy = field.cloneNode() as HTMLTextAreaElement
  copy.value = field.value.slice(0, field.selectionEnd)
  copy.style.cssText = `position: absolute; width: ${field.offsetWidth}px; height: 0; min-height: 0; padding-bottom: 0`
  field.after(copy)
  const height = copy.scrollHeight - field.scrollTop
  copy.remove()
  return height
}
