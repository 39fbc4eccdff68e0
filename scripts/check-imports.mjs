// Who may import whom: platform and strings nobody, core those two, a room core and those two, the
// shell everybody. Core takes types from anywhere; only the shell loads the demo, when it needs it.
import { globSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

const allowed = { platform: [], strings: [], core: ['platform', 'strings', 'assets'] }
const allowedToRooms = ['core', 'platform', 'strings', 'assets']
const imports = /(?:^(?:import|export) [\w\s{},*]*from |^import |import\(\s*)'(\.[^']+)'/gm

/** The folder a path leads into: one of `src`, or one beside it. */
const folderOf = (path) => path.replace(/^src\//, '').split('/')[0]

function mayImport(folder, target, statement) {
  if (folder === target) return true
  if (target === 'demo') return folder === 'shell' && statement.startsWith('import(')
  if (folder === 'shell') return true
  if (folder === 'core' && /^(import|export) type /.test(statement)) return true
  return (allowed[folder] ?? allowedToRooms).includes(target)
}

const problems = []
for (const file of globSync('src/**/*.ts')) {
  if (file.endsWith('.test.ts')) continue
  for (const [statement, path] of readFileSync(file, 'utf8').matchAll(imports)) {
    const target = folderOf(join(dirname(file), path))
    if (!mayImport(folderOf(file), target, statement)) problems.push(`${file} imports ${path}`)
  }
}

if (problems.length) {
  console.error(`These imports cross a border:\n${problems.join('\n')}`)
  process.exit(1)
}
