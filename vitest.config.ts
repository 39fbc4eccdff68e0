import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import manifest from './package.json' with { type: 'json' }
import { findChromium } from './scripts/browser.mjs'
import { webkit } from './tests/webkit.ts'

/** Packages without a script that Vite could prepare. */
const withoutScript = [
  'lucide-static',
  '@fontsource-variable/figtree',
  '@capacitor-community/background-geolocation',
  '@capacitor-firebase/analytics',
]
/** Vite prepares these before the run: if it found a package only during the tests, it would load them again. */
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
  // Vitest resizes the browser's window by this command, but that of WebKit is always large enough.
  commands: { __vitest_viewport: () => {} },
}

export default defineConfig({
  publicDir: 'demo/public',
  // Uses the packages' production versions, because the development ones print a warning in each test file.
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
    // With more pages at once, tests exceed their time limits.
    maxWorkers: 4,
    // A failed test has a second try on CI, so that a rare race doesn't stop a submission; `Tally` names such
    // tests.
    retry: process.env.CI ? 1 : 0,
    // A high limit, which only ends tests that hang, even on a busy machine. `npm run speed` measures the speed.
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
