import { expect, test, vi } from 'vitest'
import { emit } from '../../device/events'
import { backgroundOf, hideMissingPictures, pictureAddress } from './picture'

test.each([
  ['//files.example/a.png', 'https://files.example/a.png'],
  ['https://files.example/a.png', 'https://files.example/a.png'],
  ['data:image/png;base64,AA==', 'data:image/png;base64,AA=='],
  ['null', undefined],
  ['', undefined],
  [null, undefined],
  ['javascript:alert(1)', undefined],
  ['x:");position:fixed;background:url("y', undefined],
])('%s is the picture %s', (address, picture) => {
  expect(pictureAddress(address)).toBe(picture)
})

test('the address of a background can’t add other styles', () => {
  const element = document.createElement('div')
  element.style.backgroundImage = backgroundOf(
    'https://files.example/a?#");position:fixed;inset:0;a:url("',
  )
  expect(element.style).toHaveLength(1)
  expect(element.style.backgroundImage).toContain('position:fixed')
})

test('a picture that was missing loads when the network is back', async () => {
  hideMissingPictures()
  const failed = vi.fn()
  const picture = document.body.appendChild(new Image())
  picture.addEventListener('error', failed)
  picture.src = 'data:image/png,'
  await vi.waitUntil(() => picture.matches('.missing'))
  emit('online', undefined)
  await vi.waitUntil(() => failed.mock.calls.length === 2)
})
