// Installs the packages after a clone, and whenever the lock file or the patches have changed. This file and
// `browser.mjs` are plain JavaScript, because the Node version that runs TypeScript is itself one of the
// packages.
import { execSync } from 'node:child_process'
import { rmSync, statSync } from 'node:fs'

const installed = 'node_modules/.package-lock.json'
/** The time of the last change. A changed patch counts for its folder, too, because Git replaces the whole file. */
const changed = (path) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0

if (changed(installed) < Math.max(changed('package-lock.json'), changed('patches'))) {
  console.log('Installing packages ...')
  try {
    execSync('npm ci --no-audit --no-fund', { stdio: 'inherit' })
  } catch {
    // npm has written this file even if a patch didn't apply. Without it the next start installs again, instead
    // of going on unpatched.
    rmSync(installed, { force: true })
    process.exit(1)
  }
}
