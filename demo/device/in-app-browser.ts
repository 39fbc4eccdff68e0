import { emit } from '../../src/device/events'
import { playedPhone } from './played-phone'

let page: HTMLDialogElement | undefined
let loaded: (address: string) => void = () => {}
let closed = () => {}

/** Shows a dialog in place of the in-app browser, whose outcome people choose by a button. */
export function openDemoBrowser(url: string, onLoaded: typeof loaded, onClosed = () => {}): void {
  loaded = onLoaded
  closed = onClosed
  page = document.createElement('dialog')
  page.className = 'in-app-browser'
  page.addEventListener('close', closeDemoBrowser)
  // Sign-in pages answer by `consid` or `accessToken`, Garmin and Twitter by `oauth_verifier`, others by `code`.
  // After a refusal Garmin sends the verifier "null".
  const outcomes = {
    'Sign in': 'consid=1001&accessToken=1001&code=1001&oauth_verifier=1001',
    Cancel: 'error=access_denied&oauth_verifier=null',
  }
  page.append(Object.assign(document.createElement('p'), { textContent: url }))
  for (const [label, answer] of Object.entries(outcomes)) {
    const button = Object.assign(document.createElement('button'), { textContent: label })
    button.className = 'btn'
    button.addEventListener('click', () => redirect(url, answer))
    page.append(button)
  }
  document.body.append(page)
  page.showModal()
}

/** Redirects to the address that the service was given for its answer, with the same `state`. */
async function redirect(url: string, answer: string): Promise<void> {
  const { searchParams } = new URL(url)
  const callback = searchParams.get('oauth_callback')
  const next = callback ?? searchParams.get('redirect_uri') ?? url
  const state = searchParams.get('state')
  const address = `${next}${next.includes('?') ? '&' : '?'}${answer}${state ? `&state=${state}` : ''}`
  // The platform learns from this request that the account is linked.
  if (callback) await fetch(address).catch(() => {})
  loaded(address)
}

export function closeDemoBrowser(): void {
  page?.removeEventListener('close', closeDemoBrowser)
  // `close` returns the focus to the app.
  page?.close()
  page?.remove()
  page = undefined
  loaded = () => {}
  closed()
}

/** Reports that the open page has led to this address. */
export const reportLoadedPage = (address: string): void => loaded(address)

/** Shows the page on which people link an account of a service, until it leads back to the app. */
export function openLinkPage(url: string): void {
  openDemoBrowser(url, (address) => {
    if (!address.startsWith(new URL(url).searchParams.get('redirect_uri') ?? '')) return
    closeDemoBrowser()
    openAddress(address)
  })
}

/** Opens an address of the app, as another app or service does. */
export function openAddress(address: string): void {
  if (address.startsWith(`${playedPhone.scheme()}:`)) emit('address', address)
}
