import { appCfg, platformUrl } from './config'
import { all } from './drawing'

/** The logo of the edition in use stands in the top bar and on the login page. */
export function showLogo(address: string): void {
  for (const image of all('.main__logo') as HTMLImageElement[]) {
    image.src = address
    image.alt = `${appCfg.app_title} Logo`
  }
}

/** An edition that is not this build's own has its logo at the platform. */
export function showEditionLogo(): void {
  showLogo(platformUrl(`/applications/${appCfg.app_name}/mobile/images/logo.png`))
}
