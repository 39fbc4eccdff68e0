import { expect, test, vi } from 'vitest'
import { app } from '../../apps/halden/app'
import { find } from '../core/drawing'
import { PL } from '../core/pl'
import { launch } from './launch'

test('what an app has of its own comes last: its styles over all others, its script after all rooms', async () => {
  const styles = `data:text/css,${encodeURIComponent('.btn { color: rgb(1, 2, 3) }')}`
  const script = vi.fn(async () => 'accessCommunity' in PL)
  await launch(app, 'mobile', { styles, script })
  expect(await script.mock.results[0].value).toBe(true)
  const button = find('#login .btn') as HTMLElement
  await vi.waitUntil(() => getComputedStyle(button).color === 'rgb(1, 2, 3)')
})
