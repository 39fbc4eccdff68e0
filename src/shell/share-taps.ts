import { displayMsg } from '../core/dialogs/dialogs'
import { whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { noteChange } from '../core/second-taps'
import { stored } from '../core/store'
import { text } from '../core/texts/text'
import { apps } from '../device/apps'
import type { TextKey } from '../strings'

type Sharing =
  | 'openEmailComposer'
  | 'openFacebookLink'
  | 'openInstagramLink'
  // Shares on LinkedIn, Snapchat or Twitter, after a dialog that explains or offers something.
  | 'openLinkChoices'
  | 'openShareFbNews'
  | 'openSmsLink'
  | 'openWhatsApp'

type Channel = {
  /** The class of the channel's share buttons. */
  mark: string
  /** The channel's name in the reports to the platform; missing if its shares aren't reported. */
  name?: string
  /** The operation of `PL` that shares; it gets the tapped button. */
  operation: Sharing
  /** The app that has to be installed, and the message without it. */
  app?: { scheme: string; package: string; missing: TextKey }
}

const channels: Channel[] = [
  { mark: 'emailComposer', name: 'email', operation: 'openEmailComposer' },
  { mark: 'facebook-share', name: 'facebook', operation: 'openFacebookLink' },
  { mark: 'twitter-share', name: 'twitter', operation: 'openLinkChoices' },
  {
    mark: 'snapchat-share',
    name: 'snapchat',
    operation: 'openLinkChoices',
    app: {
      scheme: 'snapchat://',
      package: 'com.snapchat.android',
      missing: 'mobile_snapchat_install',
    },
  },
  { mark: 'sms-share', name: 'sms', operation: 'openSmsLink' },
  { mark: 'linkedin-share', name: 'linkedin', operation: 'openLinkChoices' },
  {
    mark: 'whatsapp-share',
    name: 'whatsapp',
    operation: 'openWhatsApp',
    app: { scheme: 'whatsapp://', package: 'com.whatsapp', missing: 'mobile_whatsapp_install' },
  },
  // Odd, but kept: these two aren't reported.
  { mark: 'instagram-share', operation: 'openInstagramLink' },
  // Shares a post of the event's news on Facebook, by a button that only a charity's own script can add.
  { mark: 'share-facebook-link', operation: 'openShareFbNews' },
]

/** Kept on the device, because home asks only people who have shared something to rate the app. */
const hasShared = stored<1>('clickedOnSendMessage', 'edition')

/** Shares the message of a tapped button on the channel that its class names. */
export function shareTaps(button: HTMLElement): void {
  for (const channel of channels)
    if (button.classList.contains(channel.mark)) share(button, channel)
}

/** Shares the message, unless the button is still busy with its last tap. */
async function share(button: HTMLElement, channel: Channel): Promise<void> {
  if (button.ariaBusy === 'true') return
  button.ariaBusy = 'true'
  // Ignores the second tap of a double tap, because the first one may open another app.
  noteChange({ isAway: true })
  try {
    await handOver(button, channel)
  } finally {
    button.ariaBusy = null
  }
}

async function handOver(button: HTMLElement, channel: Channel): Promise<void> {
  const isOpen = whileOpen()
  const { app } = channel
  const isReady = !app || (await apps.isInstalled(app))
  if (!isOpen()) return
  if (!isReady) return displayMsg(text(app.missing), text('notice'), text('ok_text'))
  if (channel.name) {
    hasShared.keep(1)
    PL.trackingMessages(`${channel.name}_${purpose(button)}`)
  }
  // Later steps, for example after a sign-in to LinkedIn, find the tapped button here.
  PL.element = button
  await PL[channel.operation](button)
}

/** Returns what the message is for, as the platform names that. */
function purpose(button: HTMLElement): string {
  if (button.classList.contains('donations')) return 'thank_donors'
  if (button.classList.contains('email_motion_messages')) return 'motion_messages'
  return 'send_messages'
}
