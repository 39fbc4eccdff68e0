import { appCfg } from '../config'
import { all, find } from '../drawing'
import { plain } from '../texts/text'

/** Shows a logo in the top bar and on the login page. */
export function showLogo(address: string): void {
  for (const image of all('.main__logo')) {
    // A new element, because the old one would show the former logo until the new one has loaded.
    const fresh = image.cloneNode() as HTMLImageElement
    fresh.src = address
    fresh.alt = plain('app_logo')
    image.replaceWith(fresh)
  }
}

/** The logo at the top of each page, in the edition without bars. */
export const pageLogo = (): string =>
  `<img class="standalone_logo" src="${appCfg.logo}" alt="${appCfg.app_title}">`

export function reloadFailedLogo(): void {
  const logo = find<HTMLImageElement>('.main__logo')
  if (logo?.src && logo.complete && logo.naturalWidth === 0) showLogo(logo.src)
}
