// Prints the compressed sizes of the latest build. Fails if the login page or what loads after it is too large,
// or if the login page shows texts that load only after it.
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { runnerImport } from 'vite'

const folder = join('dist', process.env.APP ?? 'halden')
const read = (name: string) => readFileSync(join(folder, 'assets', name))
const kilobytes = (name: string) => gzipSync(read(name)).length / 1000
const sum = (names: string[]) => names.reduce((total, name) => total + kilobytes(name), 0)

const scripts = readdirSync(join(folder, 'assets')).filter((name) => name.endsWith('.js'))
const page = readFileSync(join(folder, 'mobile.html'), 'utf8')
const ofLogin = scripts.filter((name) => page.includes(name))

/** Returns the names of a script and of all scripts that it imports. */
function withImports(name: string, found = new Set<string>()) {
  if (found.has(name)) return found
  found.add(name)
  for (const [, needed] of read(name)
    .toString()
    .matchAll(/(?:from|import)"\.\/([^"]+\.js)"/g))
    withImports(needed, found)
  return found
}

/** What loads right after the login page: the other rooms, and the English texts. */
const second = scripts.filter((name) => /^(later-rooms|en)-/.test(name))
const ofSession = [...new Set([...ofLogin, ...second.flatMap((name) => [...withImports(name)])])]

for (const name of scripts) {
  const step = ofLogin.includes(name) ? 'first ' : ofSession.includes(name) ? 'second' : 'later '
  console.log(`${step} ${kilobytes(name).toFixed(1).padStart(7)} kB  ${name}`)
}
// Each step with its size and its limit, in kilobytes.
const steps = [
  ['login', sum(ofLogin), 42],
  ['signed in', sum(ofSession), 250],
] as const
for (const [step, total, limit] of steps) {
  console.log(`${step}: ${total.toFixed(1)} kB of ${limit} kB compressed script`)
  if (total > limit) process.exitCode = 1
}

type Texts = typeof import('../src/strings/en')
type FirstTexts = typeof import('../src/strings/en/first-texts')
const { module: texts } = await runnerImport<Texts>('./src/strings/en/index.ts')
const { module: first } = await runnerImport<FirstTexts>('./src/strings/en/first-texts.ts')
/** Finds the quoted words of a script, among which are the names of its texts. */
const quoted = (name: string) => [
  ...read(name)
    .toString()
    .matchAll(/["'`](\w+)["'`]/g),
]
const named = new Set(ofLogin.flatMap(quoted).map(([, word]) => word))
const missing = Object.keys(texts.en).filter((key) => !(key in first.firstTexts) && named.has(key))
if (missing.length) {
  console.error(
    `The login page shows these texts, which are missing in first-texts.ts: ${missing.join(', ')}`,
  )
  process.exitCode = 1
}
