import { afterEach, beforeAll, vi } from 'vitest'
import { start, worker } from '../demo'
import { latestShown } from './shown'

// A busy machine takes many times longer. What waits in vain says why.
const patience = 30_000
const { waitFor, waitUntil } = vi
vi.waitFor = (check, options = patience) => waitFor(check, options)
vi.waitUntil = (check, options = patience) =>
  waitUntil(check, options).catch((error: Error) => {
    error.message += `\n${check}\nread last: ${latestShown()}`
    throw error
  })

beforeAll(async () => {
  // Loaded before the demo platform listens: every file would else go past it.
  await Promise.all([import('../src/shell/later-rooms'), import('../src/strings/en')])
  await start()
})
afterEach(() => worker.resetHandlers())
