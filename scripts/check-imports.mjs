// Who may import whom: platform and strings nobody, core those two, a room core and those two,
// the shell everybody. Types may come from anywhere.
import { globSync, readFileSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'

const foundations = ['core', 'platform', 'strings', 'assets']
const allowed = { platform: [], strings: [], core: ['platform', 'strings'] }

const problems = []
for (const file of globSync('src/**/*.ts')) {
  const folder = file.split('/')[1]
  if (folder === 'shell' || file.endsWith('.test.ts')) continue
  for (const [, path] of readFileSync(file, 'utf8').matchAll(
    /(?:^(?:import|export) (?!type\b)[^']*from |^import |import\()'(\.[^']+)'/gm,
  )) {
    const target = relative('src', join(dirname(file), path)).split('/')[0]
    if (target !== folder && !(allowed[folder] ?? foundations).includes(target)) {
      problems.push(`${file} imports ${path}`)
    }
  }
}

if (problems.length) {
  console.error(`These imports cross a border:\n${problems.join('\n')}`)
  process.exit(1)
}
