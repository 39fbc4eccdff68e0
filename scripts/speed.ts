// Measures how long the login page takes until it reacts, compared with a static page of the same form and
// styles, on a processor slowed four times. Also lists the long tasks while the other rooms load.
import { writeFileSync } from 'node:fs'
import { chromium } from 'playwright-core'
import { build, preview } from 'vite'
import { findChromium } from './browser.mjs'

declare global {
  interface Window {
    longTasks: number[]
    usable?: number
  }
}

const rounds = 9
const outDir = `${process.cwd()}/dist/speed`

/** Runs in the page. Once the form is visible, taps "show password" until it reacts, and notes the time. */
function watch() {
  window.longTasks = []
  new PerformanceObserver((list) => {
    for (const { startTime, duration } of list.getEntries()) {
      if (startTime > (window.usable ?? Infinity)) window.longTasks.push(duration)
    }
  }).observe({ type: 'longtask' })

  const tap = () => {
    const field = document.querySelector<HTMLInputElement>('#password')!
    document.querySelector<HTMLElement>('#password-eye')!.click()
    if (field.type === 'password') return setTimeout(tap)
    window.usable = performance.now()
  }
  const look = () => {
    if (document.querySelector('#submit')?.checkVisibility()) setTimeout(tap)
    else requestAnimationFrame(look)
  }
  requestAnimationFrame(look)
}

async function open(path: string, slowness: number) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  // All requests to the platform get an empty reply.
  await devtools.send('Fetch.enable', { patterns: [{ urlPattern: 'https://*' }] })
  devtools.on('Fetch.requestPaused', ({ requestId }) => {
    const responseHeaders = [{ name: 'Access-Control-Allow-Origin', value: '*' }]
    const reply = { requestId, responseCode: 200, responseHeaders, body: btoa('{"configs":{}}') }
    devtools.send('Fetch.fulfillRequest', reply).catch(() => {})
  })
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowness })
  await page.addInitScript(watch)
  await page.goto(server.resolvedUrls!.local[0] + path, { waitUntil: 'commit' })
  // `page.evaluate` would load code of its own into the measured page.
  const read = async (expression: string) =>
    (await devtools.send('Runtime.evaluate', { expression, returnByValue: true })).result.value
  while (!(await read('window.usable'))) await page.waitForTimeout(100)
  return { page, read, close: () => context.close() }
}

/** Saves the complete login page as a static one, whose only script is that of "show password". */
async function writeStaticPage() {
  const { page, close } = await open('mobile.html', 1)
  await page.waitForTimeout(3000)
  const markup = await page.evaluate(() => {
    document.querySelector<HTMLInputElement>('#password')!.type = 'password'
    // The styles without `crossorigin` are those of the `custom` folder. The app adds them by a script; in markup
    // they would delay the page.
    const needless =
      '.page.hidden, script, [rel=modulepreload], [rel=stylesheet]:not([crossorigin])'
    for (const element of document.querySelectorAll(needless)) element.remove()
    return document.documentElement.outerHTML
  })
  const eye =
    "document.querySelector('#password-eye').onclick = () => { document.querySelector('#password').type = 'text' }"
  writeFileSync(`${outDir}/static.html`, `<!doctype html>${markup}<script>${eye}</script>`)
  await close()
}

const median = (values: number[]) => values.sort((one, other) => one - other)[values.length >> 1]

await build({ logLevel: 'error', build: { outDir } })
const server = await preview({ build: { outDir }, preview: { host: '127.0.0.1', port: 0 } })
const browser = await chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox'] })
await writeStaticPage()

const times: Record<string, number[]> = { 'static.html': [], 'mobile.html': [] }
for (let round = 0; round < rounds; round++) {
  for (const path of Object.keys(times)) {
    const { read, close } = await open(path, 4)
    times[path].push(await read('usable'))
    await close()
  }
}
const [staticTime, loginTime] = Object.values(times).map(median)
console.log(
  `static page ${staticTime.toFixed()} ms, login page ${loginTime.toFixed()} ms: ${(loginTime / staticTime).toFixed(2)} times`,
)

const { page, read, close } = await open('mobile.html', 1)
await page.waitForTimeout(3000)
console.log(`long tasks at full speed: ${(await read('longTasks')).join(', ') || 'none'} ms`)
await close()
await browser.close()
await server.close()
