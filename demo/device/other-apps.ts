import { album } from '../../src/device/album'
import { reports } from '../../src/device/analytics'
import { apps } from '../../src/device/apps'
import { clipboard } from '../../src/device/clipboard'
import { facebook } from '../../src/device/facebook'
import { google } from '../../src/device/google'
import { otherApps, succeeds } from '../../src/device/hand-over'
import { notifications } from '../../src/device/notifications'
import { push } from '../../src/device/push'
import { screen } from '../../src/device/screen'
import { play } from './play'
import { note, playedPhone } from './played-phone'

/** Records what an app gets; rejects if `device.failure` is set for it. */
const give = async (kind: string, details: object) => note({ kind, ...details })

/** Records what an app gets, and returns whether the app accepts it. */
const noted = (kind: string, details: object) => succeeds(give(kind, details))

const report = (entry: unknown) => void playedPhone.reports.push(entry)

/** Records what other apps and services would get. */
export function playOtherApps(): void {
  play(otherApps, { give })
  play(apps, { isInstalled: async () => playedPhone.hasOtherApps })
  play(album, { save: (picture) => noted('album', { picture }) })
  play(clipboard, {
    write(text) {
      navigator.clipboard.writeText(text).catch(() => {})
      return noted('clipboard', { text })
    },
  })
  play(screen, { keepAwake: (isAwake) => noted('keepAwake', { isAwake }) })
  play(notifications, { show: (title, text = '') => noted('notification', { title, text }) })
  play(push, { channelId: async () => playedPhone.pushChannel })
  play(reports, {
    pageView: (name, title) => report({ name, title }),
    event: (category, action, label) => report({ category, action, label }),
    log: (message) => report({ message }),
    milestone: (message, attributes) => report({ message, ...attributes }),
  })
  play(google, {
    async signIn(request) {
      if (!(await noted('googleSignIn', request))) return
      if (!request.silent) playedPhone.isSignedInWithGoogle = true
      return playedPhone.isSignedInWithGoogle ? playedPhone.google : undefined
    },
  })
  play(facebook, {
    accessToken: async () => playedPhone.facebookToken,
    hasGranted: async (permission) => playedPhone.facebookPermissions.includes(permission),
    async signIn(permissions) {
      if (!(await noted('facebookSignIn', { permissions }))) return
      playedPhone.facebookPermissions.push(...permissions)
      playedPhone.facebookToken = 'browser-facebook-token'
      return playedPhone.facebookToken
    },
    async signOut() {
      playedPhone.facebookPermissions = []
      playedPhone.facebookToken = undefined
    },
    logEvent: (name) => void noted('facebookEvent', { name }),
  })
}
