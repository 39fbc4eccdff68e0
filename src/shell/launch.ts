import '../../assets/index.css'
import type { appCfg, Edition } from '../core/config'
import { startDemo } from './demo'
import { startApp } from './start'

/** Opens a shell: with the demo platform in place of the real one, unless this is a real build. */
export async function launch(edition: Edition, mode: typeof appCfg.app_mode): Promise<void> {
  await startDemo()
  await startApp(edition, mode)
}
