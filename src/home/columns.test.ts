import { afterEach, expect, test, vi } from 'vitest'
import { appCfg } from '../core/config'
import { all } from '../core/drawing'
import { keepColumnsEven } from './columns'

afterEach(() => {
  appCfg.app_mode = 'mobile'
  document.body.replaceChildren()
})

const card = (height: number) =>
  `<div style="display: contents"><section style="height: ${height}px"></section></div>`

test('on a tablet cards below the screen go to the shorter column, those in sight stay', async () => {
  appCfg.app_mode = 'tablet'
  const columns = [
    [innerHeight + 50, 300, 300],
    [200, 0],
  ].map((heights) => `<div>${heights.map(card).join('')}</div>`)
  document.body.innerHTML = `<div id="home"><div class="columns" style="display: flex">${columns.join('')}</div></div>`
  keepColumnsEven()
  const counts = () => all('#home .columns > div').map(({ childElementCount }) => childElementCount)
  await vi.waitFor(() => expect(counts()).toEqual([1, 4]))
})
