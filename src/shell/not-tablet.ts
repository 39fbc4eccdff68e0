import { appCfg } from '../core/config'
import { draw, html } from '../core/drawing'
import { becomeLanguageTwin, deviceLanguage, readLanguageTwin } from '../core/edition/language'
import { configOf } from '../core/edition/settings'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { checkConnection } from '../core/server/connection'
import { readNotice, readSetting } from './start-route'

/** The page with the platform's message for tablets, if the edition doesn't support those. */
export const notTablet: Page = {
  id: 'notablet',
  withoutBars: true,
  markup: `<h1 class="visually-hidden" langId="app_page_title"></h1>
    <div id="notablet-container" class="card"></div>`,
  // Unsupported tablets are led to the phone's pages, of which this is one.
  phoneOnly: true,
  isPublic: true,
  isStart: true,
  beforeShow() {
    // `findRoute`, which leads tablets here, puts the message into the address.
    showNotice(new URLSearchParams(location.search).get('notablet_message') ?? '')
    becomeDevicesLanguage().then(() => PL.getStrings())
  },
}

async function showNotice(message: string): Promise<void> {
  const { cleaned } = await import('../core/texts/outside-markup')
  draw('#notablet-container', html`<div class="centred">${cleaned(message)}</div>`)
}

/** Changes to the edition's version in the device's language, its "twin", if there is one; shows its message. */
async function becomeDevicesLanguage(): Promise<void> {
  if (!checkConnection()) return
  const twin = readLanguageTwin(await readSetting('lang_db'))
  if (twin?.locale !== deviceLanguage()) return
  await becomeLanguageTwin(twin)
  // Odd, but kept: loads the id of the twin's own Facebook app, though people can't sign in from this page.
  const [facebookId, notice] = await Promise.all([readSetting('app_id'), readSetting('notablet')])
  appCfg.app_id = configOf(facebookId)?.trim() ?? appCfg.app_id
  const message = readNotice(notice)?.notablet_message
  if (message) showNotice(message)
}
