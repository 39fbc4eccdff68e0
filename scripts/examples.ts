// Lists the addresses in `app.ts` that are still those of the example app, and lead nowhere.
import { readFileSync } from 'node:fs'

const path = `apps/${process.env.APP ?? 'halden'}/app.ts`
const examples = readFileSync(path, 'utf8').match(/\w+: .*\.example\b.*/g)
if (examples) console.log(`\nStill to fill in, in ${path}:\n  ${examples.join('\n  ')}`)
