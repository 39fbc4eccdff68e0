// Who may import whom: device and strings nobody, core those two, a room core and those two, the
// shell everybody. Core takes types from anywhere; only the shell loads the demo, when it needs it.
// And nobody imports in a circle, types aside: each file stands on files that stand without it.
import { existsSync, globSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

const allowed = { device: [], strings: [], core: ['device', 'strings', 'assets'] }
const allowedToRooms = ['core', 'device', 'strings', 'assets']
const imports = /(?:^(?:import|export) [\w\s{},*]*from |^import |import\(\s*)'(\.[^']*)'/gm

const isOfTypes = (statement) => /^(import|export) type /.test(statement)

/** The folder a path leads into: one of `src`, or one beside it. */
const folderOf = (path) => path.replace(/^src\//, '').split('/')[0]

function mayImport(folder, target, statement) {
  if (folder === target) return true
  if (target === 'demo')
    return ['shell', 'device'].includes(folder) && statement.startsWith('import(')
  if (folder === 'shell') return true
  if (folder === 'core' && isOfTypes(statement)) return true
  return (allowed[folder] ?? allowedToRooms).includes(target)
}

const crossings = []
/** By file, the files it can't load without. */
const needs = new Map()
for (const file of globSync('src/**/*.ts')) {
  if (file.endsWith('.test.ts')) continue
  const needed = []
  for (const [statement, path] of readFileSync(file, 'utf8').matchAll(imports)) {
    const target = join(dirname(file), path)
    if (!mayImport(folderOf(file), folderOf(target), statement)) {
      crossings.push(`${file} imports ${path}`)
    }
    const module = [`${target}.ts`, join(target, 'index.ts')].find((name) => existsSync(name))
    if (module && !isOfTypes(statement)) needed.push(module)
  }
  needs.set(file, needed)
}

const circles = []
const finished = new Set()

function follow(file, path) {
  if (path.includes(file)) circles.push([...path.slice(path.indexOf(file)), file].join(' -> '))
  if (path.includes(file) || finished.has(file)) return
  for (const needed of needs.get(file) ?? []) follow(needed, [...path, file])
  finished.add(file)
}
for (const file of needs.keys()) follow(file, [])

if (crossings.length) console.error(`These imports cross a border:\n${crossings.join('\n')}`)
if (circles.length) console.error(`These files import each other:\n${circles.join('\n')}`)
if (crossings.length || circles.length) process.exit(1)
