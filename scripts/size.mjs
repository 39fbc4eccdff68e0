// Prints the compressed sizes of the latest build, and fails when the phone shell loads too much.
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'

const limit = 150
const folder = join('dist', process.env.EDITION ?? 'halden')
const kilobytes = (path) => gzipSync(readFileSync(join(folder, path))).length / 1000

const page = readFileSync(join(folder, 'mobile.html'), 'utf8')
const first = [...page.matchAll(/"\.\/(assets\/[^"]+\.(?:js|css))"/g)].map(([, path]) => path)
const all = readdirSync(join(folder, 'assets')).filter((name) => /\.(js|css)$/.test(name))

const scripts = first.filter((path) => path.endsWith('.js'))
const total = scripts.reduce((sum, path) => sum + kilobytes(path), 0)
console.log(`Phone shell, first load: ${total.toFixed(1)} kB of ${limit} kB compressed script`)
for (const name of all) {
  const path = `assets/${name}`
  console.log(
    `${first.includes(path) ? 'first' : 'later'} ${kilobytes(path).toFixed(1).padStart(7)} kB  ${name}`,
  )
}
if (total > limit) process.exit(1)
