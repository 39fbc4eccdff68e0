import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { playwright } from '@vitest/browser-playwright'
import type { BrowserProviderOption } from 'vitest/node'
import { findWebKit } from '../scripts/browser.mjs'

/** Runs the tests in WebKit, on a virtual screen, without real keys or a mouse. */
export function webkit(): BrowserProviderOption {
  const name = 'webkit'
  let processes: ChildProcess[] = []
  const provider = {
    name,
    supportsParallelism: false,
    getCommandsContext: () => ({}),
    async openPage(_: string, url: string) {
      const screen = spawn('Xvfb', ['-displayfd', '1', '-screen', '0', '1024x1024x24'], {
        stdio: ['ignore', 'pipe', 'ignore'],
      })
      const [display] = await once(screen.stdout, 'data')
      // Without a graphics card, compositing would take most of the time.
      const drawing = { DISPLAY: `:${display}`.trim(), WEBKIT_DISABLE_COMPOSITING_MODE: '1' }
      const env = { ...process.env, ...drawing }
      const options = ['--private', '--full-screen', url]
      // Elsewhere than on Debian, the browser has to be in the PATH.
      const program = findWebKit() ?? 'MiniBrowser'
      processes = [spawn(program, options, { env, stdio: 'ignore' }), screen]
    },
    close() {
      for (const one of processes) one.kill()
    },
  }
  // Vitest's server for the test pages is the same for every browser.
  const { serverFactory } = playwright()
  return { name, options: {}, serverFactory, providerFactory: () => provider }
}
