import { expect, test, vi } from 'vitest'

test('in a real build a browser plays no device: it recognises nobody, and nothing is sent', async () => {
  vi.stubEnv('MODE', 'production')
  // The tests have loaded the played device already: this is another one.
  const again = '../../demo/device/stand-in.ts?real'
  const side: typeof import('../../demo/device/stand-in') = await import(/* @vite-ignore */ again)
  vi.unstubAllEnvs()
  expect(side.standIn).toMatchObject({ biometrics: { error: 'none' }, recognisesPerson: false })
  expect(await side.health.isAvailable()).toBe(false)
  expect(side.scanCode('Scan')).toBeUndefined()
  const request = { webClientId: 'walk', scopes: [], silent: false }
  expect(() => side.signInWithGoogle(request)).toThrow()
  expect(() => side.signInWithFacebook(['email'])).toThrow()
  expect(() => side.note({ kind: 'email' })).toThrow()
})
