import type { App } from '../core/app'
import { appCfg } from '../core/config'
import { useEdition } from '../core/edition/editions'
import { startDemo } from './demo'
import { findRoute } from './start-route'

/** The app's entrance: it only decides which shell opens, and leaves. */
export async function openShell(app: App): Promise<void> {
  await startDemo()
  Object.assign(appCfg, app)
  useEdition(appCfg.app_name)
  location.replace(await findRoute(navigator.userAgent))
}
