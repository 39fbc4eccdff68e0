let page: HTMLDialogElement | undefined
let loaded: (address: string) => void = () => {}
let closed = () => {}

/**
 * A page of the in-app browser: it can't be watched here, so its outcome is chosen by hand. In a real
 * build it opens beside the app, which learns nothing of it.
 */
export function openStandIn(url: string, onLoaded: typeof loaded, onClosed = () => {}): void {
  if (import.meta.env.MODE === 'production') {
    window.open(url, '_blank', 'noopener')
    return onClosed()
  }
  loaded = onLoaded
  closed = onClosed
  page = document.createElement('dialog')
  page.className = 'in-app-browser'
  page.addEventListener('close', closeStandIn)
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

export function closeStandIn(): void {
  page?.removeEventListener('close', closeStandIn)
  // So the focus returns to the app.
  page?.close()
  page?.remove()
  page = undefined
  loaded = () => {}
  closed()
}

export const loadInStandIn = (address: string): void => loaded(address)
