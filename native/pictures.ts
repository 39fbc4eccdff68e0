// Draws the app's icons and start screen, with its logo on its colour.
import { copyFileSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'
import { findChromium } from '../scripts/browser.mjs'
import { app } from './app.ts'

const appAssets = 'ios/App/App/Assets.xcassets'
const startScreen = `${appAssets}/Splash.imageset/splash-2732x2732`

/** The square pictures to draw; `part` is the logo's share of the width. */
const pictures = [
  { path: `${appAssets}/AppIcon.appiconset/AppIcon-512@2x.png`, width: 1024, part: 0.9 },
  { path: `${startScreen}.png`, width: 2732, part: 0.2 },
  // Android's icon, also on its start screen: the system scales this picture for every density, puts it on a
  // background and cuts both to a shape.
  {
    path: 'android/app/src/main/res/mipmap-xxxhdpi/ic_launcher_foreground.png',
    width: 432,
    part: 0.6,
    isClear: true,
  },
]

export async function drawPictures() {
  const browser = await chromium.launch({ executablePath: findChromium() })
  const page = await browser.newPage()
  const type = app.logo.endsWith('.svg') ? 'svg+xml' : 'png'
  const logo = `data:image/${type};base64,${readFileSync(fileURLToPath(app.logo), 'base64')}`
  for (const { path, width, part, isClear = false } of pictures) {
    await page.setViewportSize({ width, height: width })
    const ground = isClear ? 'transparent' : app.theme.primary_color
    await page.setContent(
      `<body style="margin: 0; height: 100vh; display: grid; place-items: center; background: ${ground}">
         <img width="${width * part}" height="${width * part}" style="object-fit: contain" src="${logo}">`,
    )
    await page.screenshot({ path, omitBackground: isClear })
  }
  await browser.close()
  // The iOS project lists the start screen once for each density.
  for (const density of ['-1', '-2'])
    copyFileSync(`${startScreen}.png`, `${startScreen}${density}.png`)
}
