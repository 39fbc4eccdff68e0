// Installs the packages after a clone, and whenever the lock file or the patches have changed.
import { execSync } from 'node:child_process'
import { statSync } from 'node:fs'

const changed = (path) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0
const wanted = Math.max(changed('package-lock.json'), changed('patches'))

if (changed('node_modules/.package-lock.json') < wanted) {
  console.log('Installing packages ...')
  execSync('npm ci --no-audit --no-fund', { stdio: 'inherit' })
}
