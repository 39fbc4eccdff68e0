import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import manifest from './package.json' with { type: 'json' }
import { findChromium } from './scripts/browser.mjs'
import { webkit } from './tests/webkit.ts'

/** Known beforehand, since a package that Vite finds while the tests run makes it load them again. */
const withoutScript = [
  'lucide-static',
  '@fontsource-variable/figtree',
  '@capacitor-community/background-geolocation',
]
const packages = Object.keys(manifest.dependencies).filter((name) => !withoutScript.includes(name))

const isRoot = process.getuid?.() === 0
const viewport = { width: 390, height: 844 }

const inChromium = {
  provider: playwright({
    launchOptions: { executablePath: findChromium(), args: isRoot ? ['--no-sandbox'] : [] },
  }),
  instances: [{ browser: 'chromium' as const, viewport }],
}

const inWebKit = {
  provider: webkit(),
  instances: [{ browser: 'webkit' as const, viewport }],
  // Its window is large enough.
  commands: { __vitest_viewport: () => {} },
}

export default defineConfig({
  publicDir: 'demo/public',
  // The packages as they are built in: their development versions say so in each file's output.
  resolve: { conditions: ['module', 'browser', 'production'] },
  optimizeDeps: {
    include: [
      ...packages,
      'lit-html/directives/repeat.js',
      'lit-html/directives/unsafe-html.js',
      'msw',
      'msw/browser',
    ],
  },
  test: {
    // More pages at once keep each other waiting past their time limits.
    maxWorkers: 4,
    // Nor does one lost race with a page hold up a submission: the tally names whoever needed it.
    retry: process.env.CI ? 1 : 0,
    // How fast the app is, `npm run speed` tells: a test only ends what hangs, also on a busy machine.
    testTimeout: 180_000,
    hookTimeout: 180_000,
    projects: [
      {
        extends: true,
        test: {
          name: 'app',
          include: ['src/**/*.test.ts', 'demo/**/*.test.ts'],
          setupFiles: ['tests/setup.ts'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            ...(process.env.ENGINE === 'webkit' ? inWebKit : inChromium),
          },
        },
      },
      {
        test: {
          name: 'journeys',
          include: ['tests/**/*.test.ts'],
          globalSetup: ['tests/built-app.ts'],
          expect: { poll: { timeout: 60_000 } },
        },
      },
    ],
  },
})
