import { appears, click, opens, type } from './open'

/** Fills the login form and sends it. */
export function signIn(username = 'demo', password = 'demo'): void {
  type('#username', username)
  type('#password', password)
  click('#submit')
}

/** Chooses an event in the dialog that asks for one. */
export async function pickEvent(name: string): Promise<void> {
  await appears('.modal .choices')
  const buttons = [...document.querySelectorAll<HTMLElement>('.modal .choices button')]
  buttons.find((button) => button.textContent?.includes(name))?.click()
}

/** Chooses an event, and waits until its home page is open. */
export async function openEvent(name: string): Promise<void> {
  await pickEvent(name)
  await opens('home')
}
