import '../../assets/index.css'
import type { App } from '../core/app'
import type { appCfg } from '../core/config'
import { startDemo } from './demo'
import { startApp } from './start'

/** Opens a shell: with the demo platform in place of the real one, unless this is a real build. */
export async function launch(app: App, mode: typeof appCfg.app_mode): Promise<void> {
  await startDemo()
  await startApp(app, mode)
}
