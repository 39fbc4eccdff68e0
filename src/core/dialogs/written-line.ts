/** Returns about how far down the screen people are typing, even within a long text. */
export function writtenLine(field: Element): number {
  const { top } = field.getBoundingClientRect()
  if (field instanceof HTMLTextAreaElement) return top + heightBefore(field)
  const written = field.matches('[contenteditable]') && getSelection()?.getRangeAt(0).cloneRange()
  if (!written) return top
  written.setStart(field, 0)
  // An empty line has no letters to measure, so its paragraph is measured.
  const { endContainer } = written
  const isEmpty = endContainer instanceof Element && endContainer !== field
  return Math.max(top, (isEmpty ? endContainer : written).getBoundingClientRect().bottom)
}

/** The height of the text before the cursor, measured by a copy of the field that ends there. */
function heightBefore(field: HTMLTextAreaElement): number {
  const copy = field.cloneNode() as HTMLTextAreaElement
  copy.value = field.value.slice(0, field.selectionEnd)
  copy.style.cssText = `position: absolute; width: ${field.offsetWidth}px; height: 0; min-height: 0; padding-bottom: 0`
  field.after(copy)
  const height = copy.scrollHeight - field.scrollTop
  copy.remove()
  return height
}
