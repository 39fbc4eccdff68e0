import { appCfg } from '../config'
import { all, find } from '../drawing'
import { plain } from '../texts/text'

/** The logo of the edition in use stands in the top bar and on the login page. */
export function showLogo(address: string): void {
  for (const image of all('.main__logo')) {
    // The former one would stay until this one has arrived.
    const fresh = image.cloneNode() as HTMLImageElement
    fresh.src = address
    fresh.alt = plain('app_logo')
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
