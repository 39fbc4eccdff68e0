import { type HandedOver, standIn } from '../src/platform/browser-side'

/** What other apps of a device would show. */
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

/** Tells people who try the demo in a browser what a device would have done. */
export function showNotices(): void {
  const notice = document.createElement('output')
  notice.style.cssText =
    'position:fixed; inset:auto 1rem 5rem; z-index:99; padding:.75rem 1rem; border-radius:.75rem;' +
    'background:#222; color:#fff; pointer-events:none; overflow-wrap:anywhere'
  notice.popover = 'manual'
  document.body.append(notice)
  let timer = 0
  standIn.onHandOver = (entry) => {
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
