import { expect, test } from 'vitest'
import { draw } from '../drawing'
import { cleaned, cleanMarkup } from './outside-markup'

test('markup from outside can neither act nor pose as the app', () => {
  const target = document.createElement('div')
  draw(
    target,
    cleaned(`<p class="changePage" data-action="logout" onclick="x()" style="position:fixed">Hi
      <a href="javascript:x()">a</a><a href="https://b.example">b</a><img src="x" onerror="x()"></p>
      <img src="https://b.example/b.png" width="80">
      <label for="logout">more</label><button popovertarget="x">more</button>
      <b aria-controls="x" style="background:url(https://b.example/b);position:fixed">c</b>
      <form action="/x"><input></form><script>x()</script>`),
  )
  expect([...target.querySelectorAll('*')].map(({ localName }) => localName)).toEqual(
    'p a a img img b'.split(' '),
  )
  const attributes = [...target.querySelectorAll('*')].flatMap((one) => one.getAttributeNames())
  expect(attributes).toEqual(['href', 'src', 'width'])
  expect([...target.querySelectorAll('a')].map((link) => link.getAttribute('href'))).toEqual([
    null,
    'https://b.example',
  ])
  expect(target.querySelector('[data-action]')).toBeNull()
  expect(target.querySelector('[src][width="80"]')).not.toBeNull()
})

test('a story keeps the styles that align its texts, and none that place them elsewhere on the page', () => {
  const styles = 'position: fixed; text-align: center; inset: 0; display: block; margin: 0 auto'
  expect(cleanMarkup(`<h2 style="${styles}">Hi</h2><p style="display: flex">x</p>`)).toBe(
    '<h2 style="text-align: center; display: block; margin-left: auto; margin-right: auto">Hi</h2><p>x</p>',
  )
})

test('links stand in the place of embedded films', () => {
  const story = `<p>See <iframe src="//films.example/1" title="Our walk"></iframe></p>
    <figure><oembed url="https://films.example/2"></oembed></figure><iframe src="javascript:x()"></iframe>`
  expect(cleanMarkup(story).replace(/\s+/g, ' ')).toBe(
    '<p>See <a href="//films.example/1">Our walk</a> </p>' +
      ' <figure><a href="https://films.example/2">https://films.example/2</a> </figure>',
  )
})

test.each([
  '<iframe src="https://count.example" width="1" height="1"></iframe>',
  '<iframe src="https://count.example" width="0" height="0"></iframe>',
  '<iframe src="https://count.example" style="display:none"></iframe>',
  '<iframe src="https://count.example" style="visibility: hidden"></iframe>',
  '<noscript><iframe src="https://count.example"></iframe>Please allow scripts.</noscript>',
  '<p style="display:none">Preview of the e-mail</p>',
])('what a web page hides stays hidden: %s', (hidden) => {
  const target = document.createElement('div')
  document.body.append(target)
  draw(target, cleaned(`${hidden}<p>Hello</p>`))
  const visible = [...target.children].filter((one) => one.checkVisibility())
  expect(visible.map((one) => one.textContent)).toEqual(['Hello'])
  target.remove()
})
