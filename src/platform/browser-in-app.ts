let page: HTMLDialogElement | undefined
let loaded: (address: string) => void = () => {}
let closed = () => {}

/** A page of the in-app browser: it can't be watched here, so its outcome is chosen by hand. */
export function openStandIn(url: string, onLoaded: typeof loaded, onClosed = () => {}): void {
  loaded = onLoaded
  closed = onClosed
  page = document.createElement('dialog')
  page.className = 'in-app-browser'
  page.addEventListener('close', closeStandIn)
  const separator = url.includes('?') ? '&' : '?'
  const outcomes = {
    'Sign in': `${url}${separator}consid=1001&accessToken=1001&code=1001`,
    Cancel: `${url}${separator}error=access_denied`,
  }
  page.append(Object.assign(document.createElement('p'), { textContent: url }))
  for (const [label, address] of Object.entries(outcomes)) {
    const button = Object.assign(document.createElement('button'), { textContent: label })
    button.className = 'btn'
    button.addEventListener('click', () => loaded(address))
    page.append(button)
  }
  document.body.append(page)
  page.showModal()
}

export function closeStandIn(): void {
  page?.remove()
  page = undefined
  loaded = () => {}
  closed()
}

export const loadInStandIn = (address: string): void => loaded(address)
