import { arEngine } from '../../src/device/ar-engine'
import { inBase64 } from '../../src/device/base64'
import { beep } from '../../src/device/beep'
import { biometrics } from '../../src/device/biometrics'
import { browsers } from '../../src/device/browsers'
import { type CameraPart, camera } from '../../src/device/camera'
import { checkCapture } from '../../src/device/check-capture'
import { chosenFile } from '../../src/device/chosen-file'
import { health } from '../../src/device/health'
import { linkPage } from '../../src/device/link-page'
import { maps } from '../../src/device/map'
import { phonePasswords } from '../../src/device/phone-passwords'
import { position } from '../../src/device/position'
import { scanner } from '../../src/device/scanner'
import { steps } from '../../src/device/steps'
import { drawnMap } from './drawn-map'
import { closeDemoBrowser, openDemoBrowser, openLinkPage } from './in-app-browser'
import { playOtherApps } from './other-apps'
import { drawSample } from './pictures'
import { play } from './play'
import { playedPhone } from './played-phone'

/** Plays the parts of a phone that a browser lacks. */
export function playPhone(): void {
  playOtherApps()
  play(browsers, {
    watchInApp: async (...page) => openDemoBrowser(...page),
    // Each button of the demo's browser loads an address, which closes the browser here and resolves the promise.
    openUntilClosed: (url) =>
      new Promise((resolve) => openDemoBrowser(url, closeDemoBrowser, resolve)),
    close: async () => closeDemoBrowser(),
  })
  play(linkPage, { open: openLinkPage })
  play(maps, { open: async (area) => drawnMap(area) })
  play(phonePasswords, { ask: async () => playedPhone.password })
  play(biometrics, {
    availability: async () => playedPhone.biometrics,
    prompt: async () => playedPhone.recognisesPerson,
  })
  playCamera()
  playMovement()
}

function playCamera(): void {
  const { ask } = chosenFile
  // Without a prepared file the developer chooses one; `null` stands for a participant who cancels.
  play(chosenFile, {
    ask: async (type) =>
      (playedPhone.file === undefined ? await ask(type) : playedPhone.file) ?? undefined,
  })
  play(camera, { mayUse: async (part) => allow(part) })
  play(checkCapture, {
    async capture(side) {
      if (playedPhone.file === undefined) return drawSample(side)
      return playedPhone.file ? inBase64(playedPhone.file) : undefined
    },
  })
  play(arEngine, { captureScreen: async () => drawSample('AR') })
  play(scanner, {
    async scan(prompt) {
      const code = playedPhone.code === undefined ? window.prompt(prompt) : playedPhone.code
      if (code) beep()
      return code || undefined
    },
  })
}

/** Returns whether a permission is granted. A first request is always allowed. */
function allow(part: CameraPart): boolean {
  if (playedPhone.permissions[part] === 'notAsked') playedPhone.permissions[part] = 'granted'
  return playedPhone.permissions[part] === 'granted'
}

const isWithin = (from: Date, to: Date) => (entry: { startDate: string; endDate: string }) =>
  new Date(entry.startDate) >= from && new Date(entry.endDate) <= to

function playMovement(): void {
  play(position, {
    access: async () => playedPhone.locationAccess,
    async askForAccess() {
      playedPhone.locationAccess = playedPhone.locationAnswer
      return playedPhone.locationAccess
    },
  })
  play(steps, {
    access: async () => playedPhone.stepAccess,
    watch(onSteps) {
      const before = playedPhone.steps
      const watcher = () => onSteps(playedPhone.steps - before)
      playedPhone.stepWatchers.add(watcher)
      return () => playedPhone.stepWatchers.delete(watcher)
    },
  })
  play(health, {
    isAvailable: async () => playedPhone.health.isAvailable,
    async authorise() {
      playedPhone.health.isAuthorised = playedPhone.health.allows
    },
    isAuthorised: async () => playedPhone.health.isAuthorised,
    hourly: async (kind, from, to) =>
      (playedPhone.health.hourly[kind] ?? []).filter(isWithin(from, to)),
    workouts: async (from, to) => playedPhone.health.workouts.filter(isWithin(from, to)),
  })
}
