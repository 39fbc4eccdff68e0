// Names the addresses that an app still has from the example: nobody would find anything there.
import { readFileSync } from 'node:fs'

const path = `apps/${process.env.EDITION ?? 'halden'}/app.ts`
const examples = readFileSync(path, 'utf8').match(/\w+: .*\.example\b.*/g)
if (examples) console.log(`\nStill to fill in, in ${path}:\n  ${examples.join('\n  ')}`)
