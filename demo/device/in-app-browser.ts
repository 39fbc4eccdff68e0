import { emit } from '../../src/device/events'
import { standIn } from './stand-in'

let page: HTMLDialogElement | undefined
let loaded: (address: string) => void = () => {}
let closed = () => {}

/** A page of the in-app browser: it can't be watched here, so its outcome is chosen by hand. */
export function openPlayed(url: string, onLoaded: typeof loaded, onClosed = () => {}): void {
  loaded = onLoaded
  closed = onClosed
  page = document.createElement('dialog')
  page.className = 'in-app-browser'
  page.addEventListener('close', closePlayed)
  const outcomes = {
    'Sign in': 'consid=1001&accessToken=1001&code=1001&oauth_verifier=1001',
    Cancel: 'error=access_denied&oauth_verifier=null',
  }
  page.append(Object.assign(document.createElement('p'), { textContent: url }))
  for (const [label, answer] of Object.entries(outcomes)) {
    const button = Object.assign(document.createElement('button'), { textContent: label })
    button.className = 'btn'
    button.addEventListener('click', () => lead(url, answer))
    page.append(button)
  }
  document.body.append(page)
  page.showModal()
}

/** Leads on as a service does: to the address that it was given for that, with its state. */
async function lead(url: string, answer: string): Promise<void> {
  const { searchParams } = new URL(url)
  const callback = searchParams.get('oauth_callback')
  const next = callback ?? searchParams.get('redirect_uri') ?? url
  const state = searchParams.get('state')
  const address = `${next}${next.includes('?') ? '&' : '?'}${answer}${state ? `&state=${state}` : ''}`
  // The platform learns from this page itself that an account is linked.
  if (callback) await fetch(address).catch(() => {})
  loaded(address)
}

export function closePlayed(): void {
  page?.removeEventListener('close', closePlayed)
  // So the focus returns to the app.
  page?.close()
  page?.remove()
  page = undefined
  loaded = () => {}
  closed()
}

export const loadInPlayed = (address: string): void => loaded(address)

/** Plays a page of the system's browser, which ends when it leads back to the app. */
export function openLinkPage(url: string): void {
  openPlayed(url, (address) => {
    if (!address.startsWith(new URL(url).searchParams.get('redirect_uri') ?? '')) return
    closePlayed()
    openAddress(address)
  })
}

/** Another app or service opens an address. */
export function openAddress(address: string): void {
  if (standIn.schemes().some((scheme) => address.startsWith(`${scheme}:`))) emit('address', address)
}
