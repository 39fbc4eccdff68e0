// Installs the packages after a clone, and whenever the lock file or the patches have changed. It is plain
// JavaScript, as `browser.mjs` is: the Node that reads TypeScript only comes with the packages.
import { execSync } from 'node:child_process'
import { rmSync, statSync } from 'node:fs'

const installed = 'node_modules/.package-lock.json'
const changed = (path) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0

if (changed(installed) < Math.max(changed('package-lock.json'), changed('patches'))) {
  console.log('Installing packages ...')
  try {
    execSync('npm ci --no-audit --no-fund', { stdio: 'inherit' })
  } catch {
    // It is there also when a patch no longer fits: the next try would go on without that.
    rmSync(installed, { force: true })
    process.exit(1)
  }
}
