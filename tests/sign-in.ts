import { appears, click, opens, type } from './open'

/** Fills the login form and sends it. */
export function signIn(username = 'demo', password = 'demo'): void {
  type('#username', username)
  type('#password', password)
  click('#submit')
}

export async function chooseEvent(name: string): Promise<void> {
  await appears('.choices')
  const buttons = [...document.querySelectorAll<HTMLElement>('.choices button')]
  buttons.find((button) => button.textContent?.includes(name))?.click()
  await opens('home')
}
