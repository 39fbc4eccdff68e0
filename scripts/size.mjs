// Prints the compressed sizes of the latest build, and fails when one of its two steps loads too much.
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'

const limits = { login: 100, 'signed in': 250 }
const folder = join('dist', process.env.EDITION ?? 'halden')
const read = (name) => readFileSync(join(folder, 'assets', name))
const kilobytes = (name) => gzipSync(read(name)).length / 1000
const sum = (names) => names.reduce((total, name) => total + kilobytes(name), 0)

const scripts = readdirSync(join(folder, 'assets')).filter((name) => name.endsWith('.js'))
const page = readFileSync(join(folder, 'mobile.html'), 'utf8')
const ofLogin = scripts.filter((name) => page.includes(name))

/** A script and those that it can't do without. */
function withImports(name, found = new Set()) {
  if (found.has(name)) return found
  found.add(name)
  for (const [, needed] of read(name)
    .toString()
    .matchAll(/(?:from|import)"\.\/([^"]+\.js)"/g))
    withImports(needed, found)
  return found
}
const laterRooms = scripts.find((name) => name.startsWith('later-rooms'))
const ofSession = [...new Set([...ofLogin, ...withImports(laterRooms)])]

for (const name of scripts) {
  const step = ofLogin.includes(name) ? 'first ' : ofSession.includes(name) ? 'second' : 'later '
  console.log(`${step} ${kilobytes(name).toFixed(1).padStart(7)} kB  ${name}`)
}
const totals = { login: sum(ofLogin), 'signed in': sum(ofSession) }
for (const [step, limit] of Object.entries(limits)) {
  console.log(`${step}: ${totals[step].toFixed(1)} kB of ${limit} kB compressed script`)
  if (totals[step] > limit) process.exitCode = 1
}
