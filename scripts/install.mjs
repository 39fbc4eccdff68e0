// Installs the packages after a clone and whenever the lock file has changed.
import { execSync } from 'node:child_process'
import { statSync } from 'node:fs'

const changed = (path) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0

if (changed('node_modules/.package-lock.json') < changed('package-lock.json')) {
  console.log('Installing packages ...')
  execSync('npm ci --no-audit --no-fund', { stdio: 'inherit' })
}
