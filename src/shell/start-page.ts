import { appCfg, type Edition } from '../core/config'
import { useEdition } from '../core/edition/editions'
import { startDemo } from './demo'
import { findRoute } from './start-route'

/** The app's entrance: it only decides which shell opens, and leaves. */
export async function openShell(edition: Edition): Promise<void> {
  await startDemo()
  Object.assign(appCfg, edition)
  useEdition(appCfg.app_name)
  location.replace(await findRoute(navigator.userAgent))
}
