import { expect, test } from 'vitest'
import { open, opens } from '../../tests/open'
import { resetEvent } from './pl'

test('back leads to where a page was left, unless another event has begun meanwhile', async () => {
  const home = await open('home')
  home.style.minHeight = '5000px'
  for (const [begin, place] of [
    [() => {}, 900],
    [resetEvent, 0],
  ] as const) {
    scrollTo(0, 900)
    await open('my-account')
    expect(scrollY).toBe(0)
    begin()
    history.back()
    await opens('home')
    expect(scrollY).toBe(place)
  }
  home.style.minHeight = ''
})
