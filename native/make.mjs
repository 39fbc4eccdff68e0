// Makes the Android and iOS projects of the edition that EDITION names, ready to open.
import { spawnSync } from 'node:child_process'
import { rmSync } from 'node:fs'
import { completeAndroid } from './android.mjs'
import { checkProjects } from './check.mjs'
import { edition } from './edition.mjs'
import { completeIos, signingTeam } from './ios.mjs'
import { drawPictures } from './pictures.mjs'

/** Shows what a command says only when it fails. */
function run(command) {
  const { status, stdout, stderr } = spawnSync(command, { shell: true, encoding: 'utf8' })
  if (status !== 0) throw new Error(`${command} failed.\n${stdout}${stderr}`)
}

const team = signingTeam()
run('vite build')
for (const platform of ['android', 'ios']) {
  rmSync(platform, { recursive: true, force: true })
  run(`cap add ${platform}`)
  run(`cap sync ${platform}`)
}
completeAndroid()
completeIos(team)
await drawPictures()
checkProjects()
console.log(`${edition.app_title}: android/ and ios/ are ready for Android Studio and Xcode.`)
