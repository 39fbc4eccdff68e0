import type { App } from '../core/app'
import { appCfg } from '../core/config'
import { useEdition } from '../core/edition/editions'
import { startDemo } from './demo'
import { findRoute } from './start-route'

/** Runs on the app's first page, which only redirects to the page for phones or tablets. */
export async function openShell(app: App): Promise<void> {
  // Does nothing in a build for the real platform.
  await startDemo()
  Object.assign(appCfg, app)
  useEdition(appCfg.app_name)
  location.replace(await findRoute(navigator.userAgent))
}
