import { expect, test } from 'vitest'
import { draw, find, html } from './drawing'

test('who goes by keyboard stays at the same control, in a list at that of the same row', () => {
  document.body.innerHTML = '<ul id="list"></ul><p id="other"><button>Elsewhere</button></p>'
  const rows = (...names: string[]) =>
    names.map((name) => html`<li data-row=${name}><b>${name}</b><button>Cheer</button></li>`)
  draw('#list', rows('Ana', 'Leo'))
  find('[data-row=Leo] button')?.focus()
  draw('#list', rows('Noor', 'Leo', 'Ana'))
  expect(document.activeElement).toBe(find('[data-row=Leo] button'))
  draw('#list', rows('Ana'))
  expect(document.activeElement).toBe(document.body)

  find('#other button')?.focus()
  draw('#list', rows('Ana', 'Leo'))
  expect(document.activeElement).toBe(find('#other button'))
})

test('who checks a row off stays at the control that comes instead, and no keyboard opens by itself', () => {
  document.body.innerHTML = '<ul id="list"></ul>'
  draw('#list', html`<li data-row="Ana"><button>Check in</button></li>`)
  find('#list button')?.focus()
  draw('#list', html`<li data-row="Ana"><i></i>Checked in <button>Undo</button></li>`)
  expect(document.activeElement?.textContent).toBe('Undo')
  draw('#list', html`<li data-row="Ana"><i></i><div>Checked in <button>Undo</button></div></li>`)
  find('#list button')?.focus()
  draw('#list', html`<li data-row="Ana"><i></i><button>Check in</button></li>`)
  expect(document.activeElement).toBe(find('#list button'))
  draw('#list', html`<li data-row="Ana"><i></i><input /></li>`)
  expect(document.activeElement).toBe(document.body)
})
