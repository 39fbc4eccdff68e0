import '../../assets/index.css'
import type { App } from '../core/app'
import type { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { startDemo } from './demo'
import { startApp } from './start'

/** An app's own additions: styles after all others, and a script that runs last. */
type Custom = { styles: string; script(): Promise<unknown> }

/** Starts the app on one of its two start pages, for phones or tablets. */
export async function launch(
  app: App,
  mode: typeof appCfg.app_mode,
  custom: Custom,
): Promise<void> {
  // Does nothing in a build for the real platform.
  await startDemo()
  addStyles(custom.styles)
  await startApp(app, mode)
  if (await PL.loadRooms()) await custom.script()
}

/** Adds styles to the body, so that they come after those of the rooms, which are added to the head later. */
function addStyles(href: string): void {
  const link = document.createElement('link')
  Object.assign(link, { rel: 'stylesheet', href })
  document.body.append(link)
}
