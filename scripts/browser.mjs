// Finds the browser for the tests, and installs it if it is missing: Chromium, and with `ENGINE=webkit` WebKit,
// too.
import { execSync } from 'node:child_process'
import { existsSync, readdirSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome']

/** Finds the system's Chromium. Without one, Playwright starts the one that it has installed itself. */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH
  const folders = (process.env.PATH ?? '').split(delimiter)
  return folders.flatMap((folder) => names.map((name) => join(folder, name))).find(existsSync)
}

/** The small browser of Debian's WebKit package, which isn't in the `PATH`. */
export const findWebKit = () =>
  readdirSync('/usr/lib')
    .map((folder) => `/usr/lib/${folder}/webkit2gtk-4.1/MiniBrowser`)
    .find(existsSync)

function install() {
  const isDebian = existsSync('/usr/bin/apt-get') && process.getuid?.() === 0
  const command = isDebian
    ? 'apt-get update -qq && apt-get install -y -qq chromium'
    : 'npx playwright-core install chromium'
  console.log('Installing Chromium for the tests ...')
  execSync(command, { stdio: ['ignore', 'ignore', 'inherit'] })
}

function installWebKit() {
  console.log('Installing WebKit for the tests ...')
  const command = 'apt-get update -qq && apt-get install -y -qq libwebkit2gtk-4.1-0 xvfb'
  execSync(command, { stdio: ['ignore', 'ignore', 'inherit'] })
}

// Installs only if this file is run itself. Older versions of Node.js lack `import.meta.main`.
if (import.meta.main ?? process.argv[1]?.endsWith('browser.mjs')) {
  if (!findChromium()) install()
  if (process.env.ENGINE === 'webkit' && !findWebKit()) installWebKit()
}
