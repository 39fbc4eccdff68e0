import { afterEach, expect, test, vi } from 'vitest'
import { appCfg } from '../core/config'
import { all } from '../core/drawing'
import { getLocalStorageObj, registrationHere } from '../core/store'
import { keepColumnsEven } from './columns'

afterEach(() => {
  appCfg.app_mode = 'mobile'
  document.body.replaceChildren()
})

const card = (height: number) =>
  `<div style="display: contents"><section style="height: ${height}px"></section></div>`

/** Shows the two columns of home, with a card for each height; 0 is a place without a card. */
function showColumns(columns: number[][], style = 'display: flex'): void {
  appCfg.app_mode = 'tablet'
  const markup = columns.map(
    (heights) =>
      `<div style="display: flex; flex-flow: column; gap: 20px">${heights.map(card).join('')}</div>`,
  )
  document.body.innerHTML = `<div id="home"><div class="columns" style="${style}">${markup.join('')}</div></div>`
}

const counts = () => all('#home .columns > div').map(({ childElementCount }) => childElementCount)

test('on a tablet cards below the screen move to the shorter column, and visible ones stay', async () => {
  showColumns([
    [innerHeight + 50, 300, 300],
    [200, 0],
  ])
  keepColumnsEven()
  // Cards move once no height has changed for four seconds. In all tests `waitFor` waits up to 30 seconds.
  await vi.waitFor(() => expect(counts()).toEqual([1, 4]))
})

test.each([
  ['in a narrow window, where one column is below the other', 'display: block', [300, 100, 100]],
  ['if the other column would then be the longer one', 'display: flex', [innerHeight + 5]],
])('cards stay where they are %s', async (_, style, second) => {
  showColumns([[innerHeight, 100], second], style)
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  keepColumnsEven()
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1))
  vi.advanceTimersByTime(4000)
  vi.useRealTimers()
  expect(counts()).toEqual([2, second.length])
})

test('a visible card moves to the shorter column at the next visit', async () => {
  Object.assign(appCfg, { app_mode: 'tablet', event_esid: 'any event', user_esid: 'ana' })
  const places = ['progress', 'personalPage'].map(
    (name) => `<div data-card="${name}"><section style="height: 100px"></section></div>`,
  )
  document.body.innerHTML = `<div id="home"><div class="columns" style="display: flex"><div>${places.join('')}</div><div></div></div></div>`
  const second = () => all('#home .columns > :last-child > *').map(({ dataset }) => dataset.card)
  keepColumnsEven()
  // Column 1 is the second one.
  await vi.waitFor(() =>
    expect(getLocalStorageObj(`movedCards${registrationHere()}`)).toEqual({ personalPage: 1 }),
  )
  expect(second()).toEqual([])
  // Each visit of home begins with this call.
  keepColumnsEven()
  expect(second()).toEqual(['personalPage'])
})
