import { expect, test, vi } from 'vitest'
import { painted } from '../../tests/open'
import '../../assets/index.css'
import { all, draw, drawEach, find, hide, html, show } from './drawing'
import { block } from './parts/forms'

test('a redrawn list keeps the focus at the control of the same row, or else of the next one', () => {
  document.body.innerHTML = '<ul id="list"></ul><p id="other"><button>Elsewhere</button></p>'
  const rows = (...names: string[]) =>
    names.map((name) => html`<li data-row=${name}><b>${name}</b><button>Cheer</button></li>`)
  draw('#list', rows('Ana', 'Leo'))
  find('[data-row=Leo] button')?.focus()
  draw('#list', rows('Noor', 'Leo', 'Ana'))
  expect(document.activeElement).toBe(find('[data-row=Leo] button'))
  draw('#list', rows('Noor', 'Ana'))
  expect(document.activeElement).toBe(find('[data-row=Ana] button'))
  draw('#list', [])
  expect(document.activeElement).toBe(find('#list'))

  find('#other button')?.focus()
  draw('#list', rows('Ana', 'Leo'))
  expect(document.activeElement).toBe(find('#other button'))
})

test('the focus moves to the button that replaces the pressed one, but not to a field, where a keyboard would open', () => {
  document.body.innerHTML = '<ul id="list"></ul>'
  draw('#list', html`<li data-row="Ana"><button>Check in</button></li>`)
  find('#list button')?.focus()
  // Neither the icon nor the `div` below counts: the button stays the row's only control.
  draw('#list', html`<li data-row="Ana"><i></i>Checked in <button>Undo</button></li>`)
  expect(document.activeElement?.textContent).toBe('Undo')
  draw('#list', html`<li data-row="Ana"><i></i><div>Checked in <button>Undo</button></div></li>`)
  find('#list button')?.focus()
  draw('#list', html`<li data-row="Ana"><i></i><button>Check in</button></li>`)
  expect(document.activeElement).toBe(find('#list button'))
  draw('#list', html`<li data-row="Ana"><i></i><input /></li>`)
  expect(document.activeElement).toBe(find('#list'))
})

test('a card that is drawn anew while it is blocked gets the focus back afterwards', () => {
  document.body.innerHTML =
    '<section class="page"><p id="card"></p><button>Elsewhere</button></section>'
  draw('#card', html`<button>Add a day</button>`)
  find('#card button')?.focus()
  const unblock = block('#card')
  draw('#card', html`<button>Add a day</button>`)
  unblock()
  expect(document.activeElement).toBe(find('#card button'))
})

test('if a pressed button is hidden, the focus moves to its replacement or to the next control', async () => {
  document.body.innerHTML = `<section class="page">
    <p id="clock"><button id="pause">Pause</button><button id="resume" class="hidden">Resume</button>
      <button>Stop</button></p>
    <p id="news"><button id="close">Close</button></p><button id="next">Next</button></section>`
  const after = async (pressed: string, change: () => void) => {
    find(pressed)?.focus()
    change()
    await Promise.resolve()
    return document.activeElement?.id
  }
  const pause = () => {
    hide('#pause')
    show('#resume')
  }
  expect(await after('#pause', pause)).toBe('resume')
  expect(await after('#close', () => hide('#news'))).toBe('next')
})

test('the visible rows of a list stay in place when others are added, removed or reordered', () => {
  document.body.innerHTML = `<ul id="list"></ul>
    <style>li { content-visibility: auto; contain-intrinsic-size: auto 20px }</style>`
  const all = Array.from({ length: 60 }, (_, at) => `Child ${at}`)
  const drawChildren = (names: string[], gift: string) =>
    draw(
      '#list',
      names.map(
        (name) => html`<li data-row=${name}>
          <div style="height: 150px">${name} <button>${name === 'Child 30' ? gift : ''}</button></div>
        </li>`,
      ),
    )
  const row = (at: number) => find(`[data-row="Child ${at}"]`)
  const top = (at = 30) => row(at)?.getBoundingClientRect().top

  drawChildren(all, 'earned')
  // Each row has been visible once, so the browser knows its height.
  for (const at of all.slice(0, 31).keys()) row(at)?.scrollIntoView()
  scrollBy(0, -200)
  row(30)?.querySelector('button')?.focus({ preventScroll: true })
  const before = top()
  drawChildren(all, 'delivered')
  expect([top(), document.activeElement?.textContent]).toEqual([before, 'delivered'])
  drawChildren(['Newcomer', ...all.slice(2)], 'delivered')
  expect(top()).toBe(before)
  // The row with the focus moves to the end, and the next one takes its place.
  const others = all.slice(2).filter((name) => name !== 'Child 30')
  drawChildren(['Newcomer', ...others, 'Child 30'], 'delivered')
  expect(top(31)).toBe(before)
})

test('the visible rows stay in place even when a row off the screen has another height than estimated', async () => {
  document.body.innerHTML = `<ul id="list"></ul>
    <style>li { content-visibility: auto; contain-intrinsic-size: auto 20px }</style>`
  const drawRows = (gift: string) =>
    draw(
      '#list',
      Array.from({ length: 60 }, (_, at) => {
        // The changed row is a new element: off the screen it has the estimated 20px, not its 150px.
        const text = at === 28 ? gift : at
        return html`<li data-row=${at}><div style="height: 150px">${text}</div></li>`
      }),
    )
  drawRows('earned')
  for (const at of Array(31).keys()) find(`[data-row="${at}"]`)?.scrollIntoView()
  await painted()
  const top = () => find('[data-row="30"]')?.getBoundingClientRect().top
  const before = top()
  drawRows('delivered')
  await painted()
  // -1 allows a difference of up to 5px.
  expect(top()).toBeCloseTo(before ?? 0, -1)
})

test('an opened row stays open, and the page keeps its scroll position', () => {
  document.body.innerHTML = '<p style="height: 100vh"></p><div id="list"></div>'
  const rows = (...names: string[]) =>
    names.map((name) => html`<details data-row=${name}><summary>${name}</summary></details>`)
  // Two donors can have the same name and amount.
  draw('#list', rows('Ana', 'Leo', 'Leo'))
  const opened = find('[data-row=Leo]') as HTMLDetailsElement
  opened.open = true
  opened.append(Object.assign(document.createElement('button'), { style: 'height: 300px' }))
  opened.querySelector('button')?.focus()
  scrollTo(0, document.body.scrollHeight)
  const place = scrollY
  // A listener can read the scroll position, which makes the browser update the layout.
  document.addEventListener('focusout', () => scrollY, { once: true })
  draw('#list', rows('Ana', 'Leo', 'Leo', 'Noor'))
  expect([find('details[open]'), scrollY]).toEqual([opened, place])
  expect(all('#list details').indexOf(opened)).toBe(1)
})

test('only the row that cannot be drawn is left out', () => {
  const report = vi.spyOn(window, 'reportError').mockImplementation(() => {})
  document.body.innerHTML = '<ul id="list"></ul>'
  const rows: { name?: string }[] = [{ name: 'Ana' }, {}, { name: 'Leo' }]
  draw(
    '#list',
    drawEach(rows, ({ name }) => html`<li>${name!.toUpperCase()}</li>`),
  )
  expect(find('#list')?.textContent).toBe('ANALEO')
  expect(report).toHaveBeenCalledOnce()
  report.mockRestore()
})
