import { afterEach, beforeAll, vi } from 'vitest'
import { start, worker } from '../demo'
import { latestShown } from './shown'

// On a busy machine a reply can take longer than the second that Vitest waits. What waits in vain says why.
const { waitFor, waitUntil } = vi
vi.waitFor = (check, options = 10_000) => waitFor(check, options)
vi.waitUntil = (check, options = 10_000) =>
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
