import { appCfg } from '../core/config'
import { draw, html } from '../core/drawing'
import { becomeLanguageTwin, deviceLanguage, readLanguageTwin } from '../core/language'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/request'
import { type ConfigEntry, configOf } from '../core/settings'
import { cleaned } from '../core/text'
import { readNotice, readSetting } from './start-route'

/** For tablets on which the edition is not offered: the platform's own message. */
export const notTablet: Page = {
  id: 'notablet',
  markup: '<div id="notablet-container" class="card"></div>',
  phoneOnly: true,
  isPublic: true,
  beforeShow() {
    showNotice(new URLSearchParams(location.search).get('notablet_message') ?? '')
    becomeDevicesLanguage().then(() => PL.getStrings())
  },
}

function showNotice(message: string): void {
  draw('#notablet-container', html`<div class="centred">${cleaned(message)}</div>`)
}

async function becomeDevicesLanguage(): Promise<void> {
  let setting: ConfigEntry | undefined
  await ajaxRequest<ConfigEntry>({
    url: address('doesConfigExist/lang_db'),
    type: 'GET',
    dataType: 'json',
    success: (reply) => {
      setting = reply
    },
  })
  const twin = readLanguageTwin(setting)
  if (twin?.locale !== deviceLanguage()) return
  await becomeLanguageTwin(twin)
  const [appId, notice] = await Promise.all([readSetting('app_id'), readSetting('notablet')])
  appCfg.app_id = configOf(appId)?.trim() ?? appCfg.app_id
  const message = readNotice(notice)?.notablet_message
  if (message) showNotice(message)
}
