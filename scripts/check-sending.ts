// Fails if a file sends entries without `save`, which blocks their form and prevents duplicates. Counts and other
// messages in the background go by `tellPlatform`. All other POST requests are listed here, with the reason.
import { globSync, readFileSync } from 'node:fs'

/** The number of other POST requests in each file. */
const allowed: Record<string, number> = {
  // A sign-in sends no entries.
  'src/account/keep-alive.ts': 1,
  'src/account/registration.ts': 1,
  'src/account/sign-in.ts': 1,
  'src/account/single-sign-on.ts': 1,
  // These requests only load data.
  'src/deposit/donor.ts': 1,
  'src/eventday/tracking-map.ts': 2,
  'src/teams/school-roster.ts': 1,
  // Check-ins stay on the device until the platform has them.
  'src/eventday/sync.ts': 1,
  // `tellPlatform` would add values to the address of this request.
  'src/sharing/facebook-photo.ts': 1,
  // These requests are steps of an entry that `save` sends.
  'src/activity/service-links.ts': 1,
  'src/photos/storage.ts': 1,
}

const withoutSave = globSync('src/**/*.ts').filter((file) => {
  if (/\.test\.ts$|^src\/core\/server\//.test(file)) return false
  const calls = readFileSync(file, 'utf8').match(/\btype: 'POST'/g) ?? []
  return calls.length > (allowed[file] ?? 0)
})
if (withoutSave.length) {
  console.error(
    `These files send something past \`save\` or \`tellPlatform\`:\n${withoutSave.join('\n')}`,
  )
  process.exit(1)
}
