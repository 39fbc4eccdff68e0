import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, signedIn, textIn } from '../../tests/open'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import { openScanner } from './engine'

/** Returns what other apps and services got since the last call. */
const handedOver = () => simulate.handedOver.splice(0)

beforeEach(async () => {
  await open('home')
  signedIn()
  handedOver()
})

afterEach(() => {
  appCfg.mobileOS = 'html5'
  simulate.permission('camera', 'granted')
  simulate.permission('photos', 'granted')
  closeModal()
  useEdition('halden')
})

// The AR engine reads this record, so the app has to pass it on unchanged.
const student = { total_collected: 85, grade: null, monsters_found: { 1: 'Bea' } }
const monsters = [{ name: 'Bea', enabled: 'true' }]

test.each([
  // On iOS the engine has another name for this scene, and needs no call after it.
  ['ios', 'Kylmar1', ['ARScene_1StartLine']],
  // Other scenes are named twice: when the engine opens, and by a call to it.
  ['android', 'Kylmar1', ['Kylmar1', 'openScene(Kylmar1)']],
  ['android', 'VuforiaTargetScene', ['VuforiaTargetScene', 'openScene(VuforiaTargetScene)']],
  // These two destinations start the engine with the student's record, the game also with its monsters.
  ['ios', 'loggedInARButton', [JSON.stringify(student)]],
  ['android', 'openGameAR', [`Game${JSON.stringify({ ...student, monsters })}`]],
] as const)('on %s the destination %s opens %j', async (system, destination, opened) => {
  appCfg.mobileOS = system
  const targets = { data: { student, monsters } }
  worker.use(http.get('*/arTargets', () => HttpResponse.json(targets)))
  await PL.arCameraPictureAuthorization(destination)
  // On Android home can request steps from Google meanwhile.
  const scenes = () => simulate.handedOver.filter(({ kind }) => kind.startsWith('ar'))
  await vi.waitUntil(() => scenes().length === opened.length)
  expect(scenes().map(({ text, method, parameter }) => text ?? `${method}(${parameter})`)).toEqual(
    opened,
  )
})

test.each(['camera', 'photos'] as const)('without the %s nothing opens', async (part) => {
  appCfg.mobileOS = 'ios'
  simulate.permission(part, 'denied')
  await PL.arCameraPictureAuthorization('Kylmar1')
  await appears('.modal')
  expect(handedOver()).toEqual([])
})

test('an engine that does not start, or has no record to start with, says so', async () => {
  simulate.failure('arScene', 'not installed')
  await openScanner()
  // Without a message the engine works again.
  simulate.failure('arScene')
  expect(textIn('.modal__title')).toBe('AR Not Available')
  closeModal()
  worker.use(http.get('*/arTargets', () => HttpResponse.json({ status: 'failed' })))
  await PL.arCameraPictureAuthorization('openGameAR')
  expect(textIn('.modal__title')).toBe('Error!')
})

test('the engine has pictures saved and scans counted', async () => {
  simulate.arMessage('screenshot')
  await vi.waitUntil(() => textIn('.modal').includes('saved'))
  expect(handedOver()[0]).toMatchObject({
    kind: 'album',
    picture: expect.stringMatching(/^data:image\/jpeg;base64,./),
  })
  const scans: string[] = []
  worker.use(
    http.post('*/postARSuccess', ({ request }) => {
      const { searchParams } = new URL(request.url)
      scans.push(
        ['scannedObject', 'loggedIn', 'matchedFilename'].map((n) => searchParams.get(n)).join(),
      )
      return HttpResponse.json({})
    }),
  )
  // A scan without an object isn't counted.
  simulate.arMessage('scan')
  // The parts after "scan": whether people are signed in, the object, its file, and one that the app ignores.
  simulate.arMessage('scan_true_Bea_bea.png_ignored')
  await vi.waitUntil(() => scans.length > 0)
  expect(scans).toEqual(['Bea,true,bea.png'])
})

test('the games are hidden while a screen reader runs', async () => {
  useEdition('zevelm')
  await open('base-games')
  await appears('#games_characters li')
  expect(isShown('#base_games_games')).toBe(true)
  click('[data-action=showColorAR]')
  // Opens the scene of the demo's first character, Bea the Bear.
  click('#games_characters .btn')
  await vi.waitUntil(() => simulate.handedOver.length > 0)
  expect(handedOver()[0].text).toBe('ColorBea')
  // After the AR engine the app asks the phone again whether a screen reader runs. If not, the open game stays.
  simulate.screenReader(false)
  expect(isShown('#games_colors')).toBe(true)
  simulate.screenReader(true)
  expect(isShown('#base_games_games, #mobile_base_games_selection_games')).toBe(false)
  expect(isShown('#base_games_filters')).toBe(true)
  simulate.screenReader(false)
  expect(isShown('#base_games_filters')).toBe(true)
  // The games' tab is back, beside those of the filters and the videos.
  expect(all('#base_games_selection button:not(.hidden)')).toHaveLength(3)
})
