import { expect, test } from 'vitest'

/** Imports a second copy of a module. In the first one the demo has replaced functions, to play a phone. */
const real = (file: string) => import(/* @vite-ignore */ `./${file}.ts?real`)

test('in a real build a desktop browser recognises nobody, counts no steps and knows no other apps', async () => {
  const { biometrics }: typeof import('./biometrics') = await real('biometrics')
  expect(await biometrics.availability()).toEqual({ error: 'biometryNotAvailable' })
  const { steps }: typeof import('./steps') = await real('steps')
  expect(await steps.access()).toBe('missing')
  const { apps }: typeof import('./apps') = await real('apps')
  expect(await apps.isInstalled({ scheme: 'a', package: 'a' })).toBe(false)
})
