import { expect, test } from 'vitest'
import { adjustAmountFont } from './amount-font'

test.each([
  ['a wide place', 1000, 100],
  ['a narrow place', 101, 50],
  ['a place that is missing', Number.NaN, 100],
])('in %s a figure is as large as fits', (_, width, percent) => {
  const place = document.createElement('div')
  place.style.fontSize = '20px'
  // Ten ems: 200 px at its own size.
  place.innerHTML = '<span id="figure"><i style="display: inline-block; width: 10em"></i></span>'
  document.body.append(place)
  adjustAmountFont('#figure', width)
  const { fontSize } = getComputedStyle(place.firstElementChild as Element)
  expect(Number.parseFloat(fontSize)).toBe((20 * percent) / 100)
  place.remove()
})
