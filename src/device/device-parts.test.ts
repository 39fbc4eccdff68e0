import { Capacitor } from '@capacitor/core'
import { afterEach, expect, test, vi } from 'vitest'
import { simulate } from '../../demo/device/simulate'
import { pause } from '../core/time'
import { drawn, readPicture } from '../photos/picture'
import { setTextZoom } from './accessibility'
import { album } from './album'
import { reports } from './analytics'
import { biometrics } from './biometrics'
import { camera } from './camera'
import { checkCapture } from './check-capture'
import { clipboard } from './clipboard'
import { email } from './email'
import { facebook } from './facebook'
import { google } from './google'
import { health } from './health'
import { messages } from './messages'
import { position } from './position'
import { scanner } from './scanner'
import { snapchat } from './snapchat'
import { steps } from './steps'

/** The functions of all plugins, in one object for short. */
const plugins = vi.hoisted(() => ({
  openUrl: vi.fn(async () => ({ completed: true })),
  checkBiometry: vi.fn(),
  queryAggregated: vi.fn(),
  queryWorkouts: vi.fn(),
  checkAuthorization: vi.fn(),
  checkPermissions: vi.fn(),
  hasAccount: vi.fn(),
  open: vi.fn(async () => {}),
  requestPermissions: vi.fn(),
  getPhoto: vi.fn(),
  chooseFromGallery: vi.fn(),
  savePhoto: vi.fn(async () => ({})),
  scanBarcode: vi.fn(),
  recordException: vi.fn(),
  logEvent: vi.fn(),
  setCurrentScreen: vi.fn(),
  initialize: vi.fn(),
  login: vi.fn(),
  logout: vi.fn(),
  isLoggedIn: vi.fn(),
  providerSpecificCall: vi.fn(),
  refresh: vi.fn(),
  getAuthorizationCode: vi.fn(),
  watchPosition: vi.fn(),
  clearWatch: vi.fn(async () => {}),
  addWatcher: vi.fn(),
  removeWatcher: vi.fn(async () => {}),
  share: vi.fn(),
  set: vi.fn(),
}))
// These plugins have no implementation for browsers, and use the first one that is registered.
await vi.hoisted(async () => {
  const { registerPlugin } = await import('@capacitor/core')
  registerPlugin('BackgroundGeolocation', { web: () => plugins })
  registerPlugin('FirebaseAnalytics', { web: () => plugins })
})
vi.mock('@capacitor/share', () => ({ Share: plugins }))
vi.mock('@capacitor/text-zoom', () => ({ TextZoom: plugins }))
vi.mock('@capacitor/app-launcher', () => ({ AppLauncher: { openUrl: plugins.openUrl } }))
vi.mock('@aparajita/capacitor-biometric-auth', () => ({ BiometricAuth: plugins }))
vi.mock('@capacitor/geolocation', () => ({ Geolocation: plugins }))
vi.mock('@capgo/capacitor-health', () => ({ Health: plugins }))
vi.mock('@capgo/capacitor-social-login', () => ({ SocialLogin: plugins }))
vi.mock('@capacitor/camera', () => ({
  Camera: plugins,
  CameraResultType: {},
  CameraSource: {},
  MediaTypeSelection: {},
}))
vi.mock('@capacitor-community/media', () => ({ Media: plugins }))
vi.mock('@capacitor-firebase/crashlytics', () => ({ FirebaseCrashlytics: plugins }))
vi.mock('capacitor-email-composer', () => ({ EmailComposer: plugins }))
vi.mock('@capacitor/barcode-scanner', () => ({
  CapacitorBarcodeScanner: plugins,
  CapacitorBarcodeScannerTypeHint: { QR_CODE: 0, PDF_417: 11, ALL: 17 },
  CapacitorBarcodeScannerScanOrientation: { PORTRAIT: 1 },
}))

function runOn(platform: 'ios' | 'android'): void {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform)
}
afterEach(() => void vi.restoreAllMocks())

test('in a browser the demo records what other apps would get, and can let them refuse it', async () => {
  expect(await email.compose({ to: ['ann@walk.example'], subject: 'Thanks' })).toBe(true)
  expect(simulate.handedOver.at(-1)).toEqual({
    kind: 'email',
    to: ['ann@walk.example'],
    subject: 'Thanks',
  })
  simulate.failure('clipboard', 'no room')
  expect(await clipboard.write('walk.example/ann')).toBe(false)
  // Without a reason it works again.
  simulate.failure('clipboard')
  expect(await clipboard.write('walk.example/ann')).toBe(true)

  simulate.failure('snapchat', 'no room')
  await expect(snapchat.send({ media: 'a', caption: '', link: '' })).rejects.toThrow('no room')
  simulate.failure('snapchat')
})

test.each([
  ['ios', 'sms:5550100,5550101&body=5%20km%20%26%20more'],
  ['android', 'sms:5550100,5550101?body=5%20km%20%26%20more'],
] as const)('a text message on %s keeps its text and recipients', async (platform, url) => {
  runOn(platform)
  expect(await messages.sms('5 km & more', ['555 0100', '5550101'])).toBe(true)
  expect(plugins.openUrl).toHaveBeenLastCalledWith({ url })
})

test('pictures come from a file, and none when the participant gives up or refuses', async () => {
  simulate.file(new Blob(['picture'], { type: 'image/png' }))
  const picture = await camera.takePicture()
  expect(await (await fetch(picture?.address ?? '')).text()).toBe('picture')
  // With null the participant gives up; without a value the demo asks for a file.
  simulate.file(null)
  expect(await camera.choosePicture()).toBeUndefined()
  expect(await checkCapture.capture('CheckFront')).toBeUndefined()
  simulate.file()

  expect(await camera.mayUse('camera')).toBe(true)
  simulate.permission('camera', 'denied')
  expect(await camera.mayUse('camera')).toBe(false)
})

test('a permission that was granted before is not requested, because Android would never answer', async () => {
  runOn('android')
  plugins.checkPermissions.mockResolvedValue({ camera: 'prompt', photos: 'granted' })
  plugins.requestPermissions.mockImplementation(async ({ permissions: [part] }) =>
    part === 'photos' ? new Promise(() => {}) : { camera: 'denied' },
  )
  expect(await camera.mayUse('photos')).toBe(true)
  expect(await camera.mayUse('camera')).toBe(false)
})

test('a photo in a format that web views can’t read is replaced by the phone’s small preview', async () => {
  runOn('android')
  const uri = '/cache/IMG_1.heic'
  const webPath = URL.createObjectURL(new Blob(['ftypheic'], { type: 'image/heic' }))
  const [, thumbnail] = drawn(30, 40, () => {})
    .toDataURL('image/jpeg')
    .split(',')
  const photo = 0
  const result = { type: photo, uri, webPath, thumbnail }
  plugins.chooseFromGallery.mockResolvedValue({ results: [result] })
  const chosen = await camera.choosePicture()
  expect(chosen && (await readPicture(chosen))).toMatchObject({ width: 30, height: 40 })
})

test('Android puts a finished picture among the phone’s own, not into a folder of the app', async () => {
  runOn('android')
  expect(await album.save('data:image/jpeg;base64,')).toBe(true)
  expect(plugins.savePhoto).toHaveBeenCalledWith({ path: 'data:image/jpeg;base64,' })
})

test('the picture of a captured check is wider than high', async () => {
  const picture = await createImageBitmap(
    await (await fetch(`data:image/jpeg;base64,${await checkCapture.capture('CheckBack')}`)).blob(),
  )
  expect(picture.width).toBeGreaterThan(picture.height)
})

test('steps are counted from the start of each watch to its end', async () => {
  simulate.steps(500)
  const counts: number[] = []
  const stop = steps.watch((count) => counts.push(count))
  await vi.waitUntil(() => {
    simulate.steps(10)
    return counts.length > 1
  })
  expect(counts.slice(0, 2)).toEqual([counts[0], counts[0] + 10])
  expect(counts[0]).toBeLessThan(500)
  stop()
  const before = counts.length
  simulate.steps(10)
  expect(counts).toHaveLength(before)
})

test('Google signs in silently only after the participant did once', async () => {
  const request = { webClientId: 'walk', scopes: [] }
  expect(await google.signIn({ ...request, silent: true })).toBeUndefined()
  expect(await google.signIn({ ...request, silent: false })).toHaveProperty('serverAuthCode')
  expect(await google.signIn({ ...request, silent: true })).toHaveProperty('idToken')
})

test('a sign-in with Facebook can be given up', async () => {
  simulate.failure('facebookSignIn', 'cancelled')
  expect(await facebook.signIn(['public_profile'])).toBeUndefined()
  expect(await facebook.accessToken()).toBeUndefined()
  simulate.failure('facebookSignIn')
  const token = await facebook.signIn(['public_profile'])
  expect(await facebook.accessToken()).toBe(token)
})

/** The plugin's numbers for kinds of biometrics. */
const [none, touchId, faceId, fingerprint] = [0, 1, 2, 3]
test.each([
  [{ isAvailable: true, biometryType: faceId, code: '' }, { kind: 'face' }],
  [{ isAvailable: true, biometryType: fingerprint, code: '' }, { kind: 'finger' }],
  // The device has biometrics, but the app has no permission yet: "-101" is the app's own code for that.
  [{ isAvailable: false, biometryType: faceId, code: 'biometryNotAvailable' }, { error: '-101' }],
  [
    { isAvailable: false, biometryType: none, code: 'biometryNotAvailable' },
    { error: 'biometryNotAvailable' },
  ],
  [
    { isAvailable: false, biometryType: touchId, code: 'biometryNotEnrolled' },
    { error: 'biometryNotEnrolled' },
  ],
])('of the biometrics %j the app learns %j', async (found, expected) => {
  runOn('ios')
  plugins.checkBiometry.mockResolvedValue(found)
  expect(await biometrics.availability()).toEqual(expected)
})

test.each([
  ['granted', 'granted', { permission: 'granted', isPrecise: true }],
  ['denied', 'granted', { permission: 'granted', isPrecise: false }],
  ['prompt', 'prompt', { permission: 'notAsked', isPrecise: false }],
  ['denied', 'denied', { permission: 'denied', isPrecise: false }],
  ['prompt-with-rationale', 'prompt-with-rationale', { permission: 'notAsked', isPrecise: false }],
] as const)(
  'position %s, roughly %s: the access is %j',
  async (location, coarseLocation, access) => {
    runOn('android')
    plugins.checkPermissions.mockResolvedValue({ location, coarseLocation })
    expect(await position.access()).toEqual(access)
  },
)

test('location services that are off for all apps don’t count as a refusal', async () => {
  runOn('android')
  plugins.checkPermissions.mockRejectedValue(new Error('Location services are not enabled.'))
  expect((await position.access()).permission).toBe('off')
})

test.each([
  ['in the foreground', 'watchPosition', 'clearWatch', position.watch],
  [
    'in the background',
    'addWatcher',
    'removeWatcher',
    (onFix: () => void) =>
      position.watchInBackground({ title: '', text: '' }, onFix, { onLoss: onFix }),
  ],
] as const)(
  '%s only valid positions before the stop are reported, and the device ends its watch',
  async (_, begin, end, watch) => {
    runOn('android')
    const isBegun = Promise.withResolvers<string>()
    plugins[begin].mockReturnValue(isBegun.promise)
    const onFix = vi.fn()
    const stop = watch(onFix)
    // The plugin for the foreground reports a position in `coords`, the one for the background without.
    const [, report] = await vi.waitUntil(() => plugins[begin].mock.lastCall)
    report({ latitude: -180, longitude: -180, accuracy: -1, coords: { accuracy: -1 } })
    report({ latitude: 44.6, longitude: -63.5, coords: {} })
    // The device hasn't returned the id of the watch yet.
    stop()
    report({ latitude: 44.7, longitude: -63.5, coords: {} })
    report(undefined, new Error('off'))
    expect(onFix).toHaveBeenCalledOnce()
    isBegun.resolve('7')
    await vi.waitFor(() => expect(plugins[end]).toHaveBeenCalledWith({ id: '7' }))
  },
)

test.each([
  ['ios', ['8']],
  // On Android the watches end with the page.
  ['android', []],
] as const)(
  'of the position watches that an ended page has left behind, %s ends %j',
  async (platform, ended) => {
    runOn(platform)
    // Forgets the watches of earlier tests.
    position.endFormerWatches()
    plugins.addWatcher.mockResolvedValue('8')
    position.watchInBackground({ title: '', text: '' }, () => {})
    await vi.waitUntil(() => localStorage.getItem('watches'))
    plugins.removeWatcher.mockClear()
    position.endFormerWatches()
    await pause(10)
    expect(plugins.removeWatcher.mock.calls).toEqual(ended.map((id) => [{ id }]))
  },
)

const body = '<p>Hi &amp; thanks</p>See <a href="https://a.example">my page</a>'

test('an e-mail on Android also gets the address of each link, because its apps keep only the words', async () => {
  runOn('android')
  plugins.hasAccount.mockResolvedValue({ hasAccount: true })
  expect(await email.compose({ body })).toBe(true)
  const withAddress = `${body} https://a.example`
  expect(plugins.open).toHaveBeenLastCalledWith({ body: withAddress, isHtml: true })
})

test('an iPhone without an account in Apple’s app opens another e-mail app', async () => {
  runOn('ios')
  plugins.hasAccount.mockResolvedValue({ hasAccount: false })
  expect(await email.compose({ to: ['ann@walk.example'], subject: 'Walk', body })).toBe(true)
  expect(plugins.openUrl).toHaveBeenLastCalledWith({
    url: 'mailto:ann@walk.example?subject=Walk&body=Hi%20%26%20thanks%0ASee%20my%20page%20https%3A%2F%2Fa.example',
  })
})

test.each([
  ['ios', 1],
  // Android's web view begins with the system's size of letters.
  ['android', 1.25],
] as const)('with larger text on %s lengths grow as much as letters', (platform, atStart) => {
  runOn(platform)
  let ofLettersAlone: number = atStart
  plugins.set.mockImplementation(async ({ value }) => {
    ofLettersAlone = value
  })
  setTextZoom(125)
  const { style } = document.documentElement
  expect([style.fontSize, ofLettersAlone]).toEqual(['125%', 1])
  style.fontSize = ''
})

test('the first sign-in with Google gives the code and the ID token, a silent one never asks', async () => {
  runOn('android')
  plugins.login.mockResolvedValue({ result: { responseType: 'offline', serverAuthCode: 'code' } })
  plugins.getAuthorizationCode.mockResolvedValue({ jwt: 'token' })
  plugins.isLoggedIn.mockResolvedValue({ isLoggedIn: true })
  const request = { webClientId: 'walk', scopes: ['fitness'] }
  const answer = await google.signIn({ ...request, silent: false })
  expect(answer).toEqual({ idToken: 'token', serverAuthCode: 'code' })
  // The sign-out keeps the ID token of the former person from being returned.
  expect(plugins.logout).toHaveBeenCalledBefore(plugins.login)
  plugins.login.mockClear()
  expect(await google.signIn({ ...request, silent: true })).toEqual({ idToken: 'token' })
  expect(plugins.login).not.toHaveBeenCalled()
})

test('an iPhone signs in to Facebook only where tracking is allowed', async () => {
  runOn('ios')
  plugins.providerSpecificCall.mockResolvedValueOnce({ status: 'denied' })
  expect(await facebook.mayTrack()).toBe(false)
  plugins.providerSpecificCall.mockResolvedValueOnce({ status: 'authorized' })
  expect(await facebook.mayTrack()).toBe(true)
})

test('an event for Facebook’s analytics follows the ids of the app', async () => {
  const app = { app_id: 'walk', facebook_client_token: 'token' }
  runOn('android')
  plugins.initialize.mockClear()
  plugins.providerSpecificCall.mockClear()
  facebook.logEvent('Banner Viewed', app)
  await vi.waitUntil(() => plugins.providerSpecificCall.mock.calls.length > 0)
  expect(plugins.providerSpecificCall).toHaveBeenCalledWith({
    call: 'facebook#logEvent',
    options: { name: 'Banner Viewed' },
  })
  expect(plugins.initialize).toHaveBeenCalledBefore(plugins.providerSpecificCall)
})

test('the token of Facebook is asked for if the answer to the sign-in lacks it', async () => {
  runOn('android')
  plugins.login.mockResolvedValue({ result: { accessToken: null, idToken: 'id' } })
  plugins.isLoggedIn.mockResolvedValue({ isLoggedIn: true })
  plugins.getAuthorizationCode.mockResolvedValue({ accessToken: 'token' })
  expect(await facebook.signIn(['email'])).toBe('token')
})

test('an iPhone opens a second sign-in at Facebook only after the first has closed', async () => {
  runOn('ios')
  let isClosing = false
  plugins.login.mockImplementation(async () => {
    // Over a closing screen iOS opens nothing, and the plugin never answers.
    if (isClosing) await new Promise(() => {})
    isClosing = true
    setTimeout(() => {
      isClosing = false
    }, 500)
  })
  plugins.isLoggedIn.mockResolvedValue({ isLoggedIn: true })
  plugins.getAuthorizationCode.mockResolvedValue({ accessToken: 'token' })
  await facebook.signIn(['public_profile'])
  const second = facebook.signIn(['manage_fundraisers'])
  expect(await Promise.race([second, pause(3000)])).toBe('token')
})

test.each([
  ['com.facebook.katana', 'posted'],
  ['com.whatsapp', 'shared'],
  [undefined, 'canceled'],
])('a post for Facebook that people share with %s counts as %s', async (activityType, ending) => {
  runOn('android')
  if (activityType) plugins.share.mockResolvedValue({ activityType })
  else plugins.share.mockRejectedValue(new Error('Share canceled'))
  expect(await facebook.share({ href: '', quote: 'Hello' })).toBe(ending)
})

test('a sign-out ends the session with Facebook, and calls nothing without one', async () => {
  runOn('ios')
  plugins.initialize.mockClear()
  plugins.logout.mockClear()
  plugins.login.mockResolvedValue({})
  await facebook.signIn([])
  const app = { app_id: 'walk', facebook_client_token: 'token' }
  await facebook.signOut(app)
  await facebook.signOut(app)
  expect(plugins.logout).toHaveBeenCalledExactlyOnceWith({ provider: 'facebook' })
  // After a new start of the app the plugin needs the app's ids before it can sign out.
  expect(plugins.initialize).toHaveBeenCalledBefore(plugins.logout)
})

test('without the vendor’s capture a phone photographs the check', async () => {
  runOn('android')
  vi.spyOn(Capacitor, 'isPluginAvailable').mockReturnValue(false)
  plugins.getPhoto.mockResolvedValue({ dataUrl: `data:image/jpeg;base64,${btoa('check')}` })
  expect(await checkCapture.capture('CheckFront')).toBe(btoa('check'))
  plugins.getPhoto.mockRejectedValue(new Error('cancelled'))
  expect(await checkCapture.capture('CheckFront')).toBeUndefined()
})

test('the bar code of a bib is passed over until a check-in code is found, which beeps', async () => {
  runOn('android')
  const tone = vi.spyOn(AudioScheduledSourceNode.prototype, 'start')
  const code128 = 5
  plugins.scanBarcode.mockResolvedValueOnce({ ScanResult: '4711', format: code128 })
  plugins.scanBarcode.mockResolvedValueOnce({ ScanResult: 'SCI_halden_1_2', format: 0 })
  expect(await scanner.scan('Place it here')).toBe('SCI_halden_1_2')
  // After all codes (17) only QR codes (0) are looked for, because the bib's bar code would be found again.
  expect(plugins.scanBarcode.mock.calls).toMatchObject([[{ hint: 17 }], [{ hint: 0 }]])
  plugins.scanBarcode.mockRejectedValueOnce(new Error('cancelled'))
  expect(await scanner.scan('Place it here')).toBeUndefined()
  expect(tone).toHaveBeenCalledOnce()
  const upright = expect.objectContaining({ scanOrientation: 1 })
  expect(plugins.scanBarcode).toHaveBeenLastCalledWith(upright)
})

test('a milestone reaches the crash service without a crash, with its values', async () => {
  runOn('ios')
  reports.milestone('Login Success', { env: 'pldev' })
  await vi.waitFor(() =>
    expect(plugins.recordException).toHaveBeenCalledWith({
      message: 'Login Success',
      domain: 'Login Success',
      keysAndValues: [{ key: 'env', value: 'pldev', type: 'string' }],
    }),
  )
})

test('the charity sees pages by their titles, and every tap as an interaction of three parts', async () => {
  runOn('android')
  reports.pageView('login', 'Login')
  // Google Analytics takes at most 100 letters of each text.
  reports.event('mobile home', 'a'.repeat(120), 'b'.repeat(120))
  const params = { category: 'mobile home', action: 'a'.repeat(100), label: 'b'.repeat(100) }
  await vi.waitFor(() =>
    expect(plugins.logEvent).toHaveBeenCalledWith({ name: 'interaction', params }),
  )
  // A welcome screen without a title has no action.
  reports.event('mobile welcome', undefined, 'next')
  const page = { screenName: 'Login', screenClassOverride: 'login' }
  expect(plugins.setCurrentScreen).toHaveBeenCalledWith(page)
})

test('health data comes in steps and miles, by the hour even without a workout', async () => {
  runOn('ios')
  const hour = { startDate: '2026-05-02T09:00:00Z', endDate: '2026-05-02T10:00:00Z' }
  const mile = 1609.344
  const sums: Record<string, number> = {
    steps: 2000,
    distance: mile,
    distanceCycling: 2 * mile,
    distanceSwimming: mile / 2,
  }
  plugins.queryAggregated.mockImplementation(async ({ dataType }) => ({
    samples: [{ ...hour, value: sums[dataType] }],
  }))
  plugins.queryWorkouts.mockResolvedValue({ workouts: [] })
  const [from, to] = [new Date('2026-05-02'), new Date('2026-05-03')]
  expect(await health.hourly('walkingRunning', from, to)).toEqual([{ ...hour, quantity: 1 }])
  expect(await health.hourly('cycling', from, to)).toEqual([{ ...hour, quantity: 2 }])
  expect(await health.hourly('steps', from, to)).toEqual([{ ...hour, quantity: 2000 }])
  expect(await health.hourly('swimming', from, to)).toEqual([{ ...hour, quantity: 0.5 }])

  const more = { ...hour, duration: 1200, totalEnergyBurned: 310, metadata: { indoor: '1' } }
  plugins.queryWorkouts.mockResolvedValue({
    workouts: [
      { ...more, workoutType: 'swimming', totalDistance: mile / 2, platformId: 'A-1' },
      { ...more, workoutType: 'yoga', platformId: 'A-2' },
    ],
  })
  const type = 'HKWorkoutActivityType'
  expect(await health.workouts(from, to)).toEqual([
    { ...more, UUID: 'A-1', activity: 'swimming', activityType: `${type}Swimming`, distance: 0.5 },
    { ...more, UUID: 'A-2', activity: 'other', activityType: `${type}Yoga`, distance: 0 },
  ])

  // Apple only tells what an app may write: here cycling and swimming are missing.
  plugins.checkAuthorization.mockResolvedValue({ writeAuthorized: ['steps', 'distance'] })
  expect(await health.isAuthorised()).toBe(false)
})
