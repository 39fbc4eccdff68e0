import '../../assets/index.css'
import type { App } from '../core/app'
import type { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { startDemo } from './demo'
import { startApp } from './start'

/** What an app's folder adds of its own: styles that come after all others, a script that runs last. */
type Custom = { styles: string; script(): Promise<unknown> }

/** Opens a shell: with the demo platform in place of the real one, unless this is a real build. */
export async function launch(
  app: App,
  mode: typeof appCfg.app_mode,
  custom: Custom,
): Promise<void> {
  await startDemo()
  addStyles(custom.styles)
  await startApp(app, mode)
  if (await PL.loadRooms()) await custom.script()
}

/** They stand in the body, and so after those of the rooms, which arrive later but in the head. */
function addStyles(href: string): void {
  const link = document.createElement('link')
  Object.assign(link, { rel: 'stylesheet', href })
  document.body.append(link)
}
