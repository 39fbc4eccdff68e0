import { appCfg, platformUrl } from '../config'
import { all, find } from '../drawing'
import { useEdition } from '../edition/editions'
import { returnToSignInBackEnd } from './settings'

/** The logo of the edition in use stands in the top bar and on the login page. */
export function showLogo(address: string): void {
  for (const image of all('.main__logo')) {
    // The former one would stay until this one has arrived.
    const fresh = image.cloneNode() as HTMLImageElement
    fresh.src = address
    fresh.alt = `${appCfg.app_title} Logo`
    image.replaceWith(fresh)
  }
}

/** Heads each page of an edition that has no bars. */
export const pageLogo = (): string =>
  `<img class="standalone_logo" src="${appCfg.logo}" alt="${appCfg.app_title}">`

/** One that did not arrive is asked for again. */
export function reloadLogo(): void {
  const logo = find<HTMLImageElement>('.main__logo')
  if (logo?.src && logo.complete && logo.naturalWidth === 0) showLogo(logo.src)
}

/** Goes on as another edition, without the links of the one before. */
export function switchEdition(app_name: string): void {
  useEdition(app_name)
  appCfg.urls = {}
  // The app brings its own logo, those of linked editions lie at the platform.
  const isOwn = app_name === appCfg.original_app
  showLogo(isOwn ? appCfg.logo : platformUrl(`/applications/${app_name}/mobile/images/logo.png`))
}

/** An event of a linked edition may have been active: that one keeps no accounts of ours. */
export function returnToSignInEdition(): void {
  if (appCfg.app_name === appCfg.original_app) return
  switchEdition(appCfg.original_app)
  returnToSignInBackEnd()
}
