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
import { standIn } from './stand-in'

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
  play(phonePasswords, { ask: async () => standIn.password })
  play(biometrics, {
    availability: async () => standIn.biometrics,
    prompt: async () => standIn.recognisesPerson,
  })
  playCamera()
  playMovement()
}

function playCamera(): void {
  const { ask } = chosenFile
  // Without a prepared file the developer chooses one; `null` stands for a participant who cancels.
  play(chosenFile, {
    ask: async (type) => (standIn.file === undefined ? await ask(type) : standIn.file) ?? undefined,
  })
  play(camera, { mayUse: async (part) => allow(part) })
  play(checkCapture, {
    async capture(side) {
      if (standIn.file === undefined) return drawSample(side)
      return standIn.file ? inBase64(standIn.file) : undefined
    },
  })
  play(arEngine, { captureScreen: async () => drawSample('AR') })
  play(scanner, {
    async scan(prompt) {
      const code = standIn.code === undefined ? window.prompt(prompt) : standIn.code
      if (code) beep()
      return code || undefined
    },
  })
}

/** Returns whether a permission is granted. A first request is always allowed. */
function allow(part: CameraPart): boolean {
  if (standIn.permissions[part] === 'notAsked') standIn.permissions[part] = 'granted'
  return standIn.permissions[part] === 'granted'
}

const isWithin = (from: Date, to: Date) => (entry: { startDate: string; endDate: string }) =>
  new Date(entry.startDate) >= from && new Date(entry.endDate) <= to

function playMovement(): void {
  play(position, {
    access: async () => standIn.locationAccess,
    async askForAccess() {
      standIn.locationAccess = standIn.locationAnswer
      return standIn.locationAccess
    },
  })
  play(steps, {
    access: async () => standIn.stepAccess,
    watch(onSteps) {
      const before = standIn.steps
      const watcher = () => onSteps(standIn.steps - before)
      standIn.stepWatchers.add(watcher)
      return () => standIn.stepWatchers.delete(watcher)
    },
  })
  play(health, {
    isAvailable: async () => standIn.health.isAvailable,
    async authorise() {
      standIn.health.isAuthorised = standIn.health.allows
    },
    isAuthorised: async () => standIn.health.isAuthorised,
    hourly: async (kind, from, to) =>
      (standIn.health.hourly[kind] ?? []).filter(isWithin(from, to)),
    workouts: async (from, to) => standIn.health.workouts.filter(isWithin(from, to)),
  })
}
