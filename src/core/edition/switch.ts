import { useOwnTexts } from '../../strings'
import { appCfg, platformUrl } from '../config'
import { useEdition } from './editions'
import { showLogo } from './logo'
import { renewSettings } from './settings'

/** Goes on as another edition, without the settings, links and texts of the one before. */
export function switchEdition(app_name: string): void {
  useEdition(app_name)
  renewSettings()
  useOwnTexts()
  appCfg.urls = {}
  // The app brings its own logo, those of linked editions lie at the platform.
  const isOwn = app_name === appCfg.original_app
  showLogo(isOwn ? appCfg.logo : platformUrl(`/applications/${app_name}/mobile/images/logo.png`))
}

/** An event of a linked edition may have been active: that one keeps no accounts of ours. */
export function returnToSignInEdition(): void {
  if (appCfg.app_name !== appCfg.original_app) switchEdition(appCfg.original_app)
}
