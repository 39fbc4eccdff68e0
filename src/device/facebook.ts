import { Capacitor } from '@capacitor/core'
import { apps } from './apps'
import { camera } from './camera'
import { untilClosed } from './closing'
import { handOver, otherApps } from './hand-over'
import { keyValueStore } from './key-value-store'
import { openShareSheet, type Share } from './share'

/** The app's id and token at Facebook. */
type FacebookApp = { app_id: string; facebook_client_token: string }

type PermissionList = { data?: { permission: string; status: string }[] }

const graph = 'https://graph.facebook.com'
const socialLogin = () => import('@capgo/capacitor-social-login')

/** `handOver` and `otherApps.give` run the given function; in the demo a notice shows the data instead. */
export const facebook = {
  /** Prepares Facebook's plugin for this app, which every sign-in needs. */
  useApp: (app: FacebookApp): Promise<boolean> =>
    handOver('facebookApp', { appId: app.app_id }, () => initialize(app)),
  /** Returns the token of the session with Facebook, if there is one. */
  async accessToken(): Promise<string | undefined> {
    const { SocialLogin } = await socialLogin()
    const provider = 'facebook'
    const state = await SocialLogin.isLoggedIn({ provider }).catch(() => undefined)
    if (!state?.isLoggedIn) return
    return (await SocialLogin.getAuthorizationCode({ provider }).catch(() => undefined))
      ?.accessToken
  },
  /** Asks an iPhone's owner for permission to track, without which Facebook refuses its services. */
  async mayTrack(): Promise<boolean> {
    if (Capacitor.getPlatform() !== 'ios') return true
    const { SocialLogin } = await socialLogin()
    const question = { call: 'facebook#requestTracking', options: {} } as const
    return (await SocialLogin.providerSpecificCall(question)).status === 'authorized'
  },
  /** Signs in with these permissions; returns the token, or `undefined` if people cancel. */
  signIn: (permissions: string[]): Promise<string | undefined> =>
    signIn(permissions).catch(() => undefined),
  /** Ends the session with Facebook, even one from an earlier start of the app. */
  signOut: (app: FacebookApp): Promise<void> => signOut(app).catch(() => {}),
  /** Returns whether the permission is granted at Facebook. */
  async hasGranted(permission: string, token: string): Promise<boolean> {
    const url = `${graph}/me/permissions?access_token=${encodeURIComponent(token)}`
    const reply = await fetch(url).then(
      (response) => response.json() as Promise<PermissionList>,
      () => undefined,
    )
    return (reply?.data ?? []).some(
      (entry) => entry.permission === permission && entry.status === 'granted',
    )
  },
  /** Opens the share sheet; returns "posted" for Facebook and "shared" if people chose another app. */
  async share(post: { href: string; quote: string }): Promise<'posted' | 'shared' | 'canceled'> {
    // The demo opens no share sheet: its posts count as posts on Facebook.
    let isOnFacebook = true
    const isShared = await handOver('facebook', post, async () => {
      isOnFacebook = await offerToFacebook({ link: post.href || undefined, text: post.quote })
    })
    if (!isShared) return 'canceled'
    return isOnFacebook ? 'posted' : 'shared'
  },
  /** Posts a picture of this device on the participant's profile; rejects with "refused" if Facebook says no. */
  postPhoto: (post: PhotoPost): Promise<void> =>
    otherApps.give('facebookPhoto', post, () => uploadPhoto(post)),
  /** Shares a new or chosen video; rejects with a message by which `sharing/facebook-video.ts` finds its text. */
  postVideo: (source: 'Camera' | 'Gallery'): Promise<void> =>
    otherApps.give('facebookVideo', { source }, () => shareVideo(source)),
  /** Reports an event to Facebook's analytics, only on phones; failures are ignored. */
  logEvent: (name: string, app: FacebookApp): void => void logEvent(name, app).catch(() => {}),
}

async function initialize({ app_id, facebook_client_token }: FacebookApp): Promise<void> {
  const { SocialLogin } = await socialLogin()
  await SocialLogin.initialize({ facebook: { appId: app_id, clientToken: facebook_client_token } })
}

async function logEvent(name: string, app: FacebookApp): Promise<void> {
  // For browsers the plugin would load a script of Facebook.
  if (!Capacitor.isNativePlatform()) return
  await initialize(app)
  const { SocialLogin } = await socialLogin()
  await SocialLogin.providerSpecificCall({ call: 'facebook#logEvent', options: { name } })
}

/** The key that is stored while there may be a session: without it, signing out doesn't contact Facebook. */
const mark = 'usesFacebook'

async function signIn(permissions: string[]): Promise<string | undefined> {
  keyValueStore.set(mark, 'true')
  const { SocialLogin } = await socialLogin()
  await SocialLogin.login({ provider: 'facebook', options: { permissions } })
  // A sign-in for a further permission may follow at once.
  await untilClosed()
  // The answer of `login` may lack the access token.
  return facebook.accessToken()
}

/** Opens the share sheet; returns whether people chose Facebook. */
async function offerToFacebook(content: Share): Promise<boolean> {
  const app = await openShareSheet(content)
  if (app === undefined) throw new Error('cancelled')
  return app.toLowerCase().includes('facebook')
}

const facebookApp = { scheme: 'fb://', package: 'com.facebook.katana' }

async function shareVideo(source: 'Camera' | 'Gallery'): Promise<void> {
  if (!(await apps.isInstalled(facebookApp))) throw new Error('no FB')
  const part = source === 'Camera' ? 'camera' : 'photos'
  if (!(await camera.mayUse(part)))
    throw new Error(`No ${source === 'Camera' ? 'Cam' : source} Perm`)
  const video = await (source === 'Camera' ? camera.takeVideo() : camera.chooseVideo())
  if (!video) throw new Error('cancelled')
  await offerToFacebook({ media: video.path })
}

async function signOut(app: FacebookApp): Promise<void> {
  if (!keyValueStore.get(mark)) return
  // The plugin must be initialised before it can end a session.
  await initialize(app)
  const { SocialLogin } = await socialLogin()
  await SocialLogin.logout({ provider: 'facebook' })
  keyValueStore.remove(mark)
}

type PhotoPost = { photo: string; caption: string; privacy: string }

async function uploadPhoto({ photo, caption, privacy }: PhotoPost): Promise<void> {
  const file = await (await fetch(Capacitor.convertFileSrc(photo))).blob()
  const form = new FormData()
  form.append('file', file, `name_of_photo_${Date.now()}`)
  form.append('access_token', (await facebook.accessToken()) ?? '')
  form.append('caption', caption)
  form.append('no_story', 'false')
  form.append('privacy', JSON.stringify({ value: privacy }))
  const reply = await fetch(`${graph}/v2.12/me/photos`, { method: 'POST', body: form })
  if (!reply.ok) throw new Error('refused')
}
