import { dropPlatformTexts } from '../../strings'
import { appCfg, platformUrl } from '../config'
import { useEdition } from './editions'
import { showLogo } from './logo'
import { renewSettings } from './settings'

/** Switches to another edition, and drops the settings, links and texts of the former one. */
export function switchEdition(app_name: string): void {
  useEdition(app_name)
  renewSettings()
  dropPlatformTexts()
  appCfg.urls = {}
  // The logo of the installed edition is part of the app, those of linked editions are on the platform.
  const isOwn = app_name === appCfg.original_app
  showLogo(isOwn ? appCfg.logo : platformUrl(`/applications/${app_name}/mobile/images/logo.png`))
}

/** Returns from the edition of an event to the one with the participant's account. */
export function returnToSignInEdition(): void {
  if (appCfg.app_name !== appCfg.original_app) switchEdition(appCfg.original_app)
}
