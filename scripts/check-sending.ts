// What people enter goes out by `save`, which rests its form, names it and doubles nothing. Whatever else
// sends is listed here, with the reason why it may.
import { globSync, readFileSync } from 'node:fs'

const allowed: Record<string, number> = {
  // Somebody signs in: nothing is entered yet.
  'src/account/keep-alive.ts': 1,
  'src/account/registration.ts': 1,
  'src/account/sign-in.ts': 1,
  'src/account/single-sign-on.ts': 1,
  // These only read.
  'src/deposit/donor.ts': 1,
  'src/eventday/tracking-map.ts': 2,
  'src/teams/school-roster.ts': 1,
  // It waits on the device until it has arrived.
  'src/eventday/sync.ts': 1,
  // The address of this call lacks what `tellPlatform` puts there.
  'src/sharing/facebook-photo.ts': 1,
  // A part of what `save` sends.
  'src/activity/service-links.ts': 1,
  'src/photos/storage.ts': 1,
}

const past = globSync('src/**/*.ts').filter((file) => {
  if (/\.test\.ts$|^src\/(core\/server|device)\//.test(file)) return false
  const calls = readFileSync(file, 'utf8').match(/\btype: 'POST'/g) ?? []
  return calls.length > (allowed[file] ?? 0)
})
if (past.length) {
  console.error(`These files send something past \`save\` or \`tellPlatform\`:\n${past.join('\n')}`)
  process.exit(1)
}
