import { type HandedOver, playedPhone } from './played-phone'
import { simulate } from './simulate'

/** The titles of the notices, which show in place of other apps. */
const titles: Record<string, string> = {
  album: 'Saved in your photos',
  arScene: 'AR scene',
  clipboard: 'Copied',
  email: 'E-mail',
  facebook: 'Facebook',
  facebookVideo: 'Facebook video',
  notification: 'Notification',
  review: 'Rate this app',
  settingsPage: 'Settings of the device',
  share: 'Shared',
  sms: 'Text message',
  snapchat: 'Snapchat',
  storePage: 'Page in the store',
  whatsApp: 'WhatsApp',
}

/** Shows in a notice what other apps would get, and moves the device, so that recordings count. */
export function showNoticesAndWalk(): void {
  showNotices()
  simulate.position({ latitude: 44.6488, longitude: -63.5752 })
  simulate.walk()
}

function showNotices(): void {
  const notice = document.createElement('output')
  notice.style.cssText =
    'inset:auto 1rem 5rem; margin:0 auto; padding:.75rem 1rem; border:0; border-radius:.75rem;' +
    'background:#222; color:#fff; pointer-events:none; overflow-wrap:anywhere'
  notice.popover = 'manual'
  document.body.append(notice)
  let timer = 0
  playedPhone.onHandOver = (entry) => {
    if (!(entry.kind in titles)) return
    notice.textContent = describe(entry)
    notice.showPopover()
    clearTimeout(timer)
    timer = window.setTimeout(() => notice.hidePopover(), 4000)
  }
}

function describe({ kind, subject, title, text, quote, caption }: HandedOver): string {
  const detail = [subject, title, text, quote, caption].find((value) => value)
  return detail ? `${titles[kind]}: ${String(detail).slice(0, 140)}` : titles[kind]
}
