import { platformUrl } from '../core/config'
import { draw, html } from '../core/drawing'
import { becomeLanguageTwin, deviceLanguage, readLanguageTwin } from '../core/language'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { address, ajaxRequest, exchange } from '../core/request'
import type { ConfigEntry } from '../core/settings'
import { cleaned } from '../core/text'
import { readNotice } from './start-route'

/** For tablets on which the edition is not offered: the platform's own message. */
export const notTablet: Page = {
  id: 'notablet',
  markup: '<div id="notablet-container" class="card"></div>',
  phoneOnly: true,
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
  const url = platformUrl(`/mobiles/${twin.app_name}/doesConfigExist/notablet?dataAjax=1`)
  const { body } = await exchange(url, { type: 'GET', dataType: 'json' })
  const notice = readNotice(body)
  if (notice) showNotice(notice.notablet_message)
}
