import { HttpResponse, http } from 'msw'
import { expect, test, vi } from 'vitest'
import { worker } from '../../../demo'
import { emit } from '../../device/events'
import { loadSVGBadgeWithColor } from './badge-picture'

test('a badge picture is as large as its frame, however large it was drawn', async () => {
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="900" height="900"><path d="M0 0h900v900z"/></svg>'
  const target = document.createElement('div')
  target.style.cssText = 'width: 40px; height: 40px'
  document.body.append(target)
  await loadSVGBadgeWithColor(target, `data:image/svg+xml,${encodeURIComponent(svg)}`)
  expect(target.shadowRoot?.querySelector('path')?.getBoundingClientRect().width).toBe(40)
  target.remove()
})

test('a badge picture keeps its coloured parts and its place, and loses its scripts', async () => {
  const overThePage = 'position: fixed; inset: 0; width: 100vw; height: 100vh'
  // An app's styles, which are copied into the shadow root, can colour a part by its class `team`.
  const svg = `<svg onload="x()" style="${overThePage}"><script>x()</script><rect class="team" width="9999" height="9999"/></svg>`
  const target = document.createElement('div')
  target.style.width = '40px'
  document.body.append(target)
  await loadSVGBadgeWithColor(target, `data:image/svg+xml,${encodeURIComponent(svg)}`)
  expect(target.shadowRoot?.querySelector('.team')).not.toBeNull()
  expect(target.shadowRoot?.querySelector('script, [onload]')).toBeNull()
  expect(document.elementsFromPoint(200, 200)).not.toContain(target)
  target.remove()
})

test('a badge picture that couldn’t be loaded comes when the network is back', async () => {
  worker.use(
    http.get('*/badge.svg', () => HttpResponse.error(), { once: true }),
    http.get('*/badge.svg', () => HttpResponse.text('<svg></svg>')),
  )
  const target = document.body.appendChild(document.createElement('div'))
  await loadSVGBadgeWithColor(target, 'https://platform.example/badge.svg')
  expect(target.shadowRoot?.querySelector('svg')).toBeNull()
  emit('online', undefined)
  await vi.waitUntil(() => target.shadowRoot?.querySelector('svg'))
  target.remove()
})
