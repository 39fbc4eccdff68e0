// Makes the Android and iOS projects of the app that APP names, ready to open.
import { exec } from 'node:child_process'
import { rmSync } from 'node:fs'
import { promisify } from 'node:util'
import { completeAndroid } from './android.ts'
import { app } from './app.ts'
import { checkProjects } from './check.ts'
import { completeIos, signingTeam } from './ios.ts'
import { drawPictures } from './pictures.ts'

/** Runs a command; its output is shown only if it fails. */
const run = promisify(exec)

async function makeProject(platform: string) {
  rmSync(platform, { recursive: true, force: true })
  await run(`cap add ${platform}`)
}

// Read before the old iOS project, which holds it, is deleted.
const team = signingTeam()
await run('vite build')
await Promise.all(['android', 'ios'].map(makeProject))
completeAndroid()
completeIos(team)
await drawPictures()
checkProjects()
console.log(`${app.app_title}: android/ and ios/ are ready for Android Studio and Xcode.`)
