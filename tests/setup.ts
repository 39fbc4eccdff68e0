import { afterEach, beforeAll, vi } from 'vitest'
import { start, worker } from '../demo'
import { latestShown } from './shown'

// Waits have a higher time limit, for busy machines. The error of `waitUntil` also names the condition and the
// element read last.
const patience = 30_000
const { waitFor, waitUntil } = vi
vi.waitFor = (check, options = patience) => waitFor(check, options)
vi.waitUntil = (check, options = patience) =>
  waitUntil(check, options).catch((error: Error) => {
    error.message += `\n${check}\nread last: ${latestShown()}`
    throw error
  })

beforeAll(async () => {
  // These modules load before the demo's service worker starts, because it would slow down each of their files.
  await Promise.all([import('../src/shell/later-rooms'), import('../src/strings/en')])
  await start()
})
afterEach(() => worker.resetHandlers())
