import { Capacitor, registerPlugin } from '@capacitor/core'
import { apps } from './apps'
import { camera } from './camera'
import { handOver, otherApps, succeeds } from './hand-over'
import { keyValueStore } from './key-value-store'
import { openShareSheet, type Share } from './share'

/** What the app is to Facebook. */
type FacebookApp = { app_id: string; facebook_client_token: string }

type FacebookPlugin = { logEvent(event: { name: string }): Promise<void> }

type PermissionList = { data?: { permission: string; status: string }[] }

const plugin = registerPlugin<FacebookPlugin>('Facebook')
const graph = 'https://graph.facebook.com'
const socialLogin = () => import('@capgo/capacitor-social-login')

export const facebook = {
  /** Names the app that Facebook knows; before that nobody can sign in. */
  useApp: (app: FacebookApp): Promise<boolean> =>
    handOver('facebookApp', { appId: app.app_id }, () => initialize(app)),
  /** The token of the session with Facebook, if there is one. */
  async accessToken(): Promise<string | undefined> {
    const { SocialLogin } = await socialLogin()
    const provider = 'facebook'
    const state = await SocialLogin.isLoggedIn({ provider }).catch(() => undefined)
    if (!state?.isLoggedIn) return
    return (await SocialLogin.getAuthorizationCode({ provider }).catch(() => undefined))
      ?.accessToken
  },
  /** On an iPhone Facebook lets an app act only for those who allow that it tracks them. */
  async mayTrack(): Promise<boolean> {
    if (Capacitor.getPlatform() !== 'ios') return true
    const { SocialLogin } = await socialLogin()
    const question = { call: 'facebook#requestTracking', options: {} } as const
    return (await SocialLogin.providerSpecificCall(question)).status === 'authorized'
  },
  /** Asks for permissions; answers the new token, or nothing when the participant gives up. */
  signIn: (permissions: string[]): Promise<string | undefined> =>
    signIn(permissions).catch(() => undefined),
  /** Ends the session that Facebook keeps on the device, also one of an earlier run. */
  signOut: (app: FacebookApp): Promise<void> => signOut(app).catch(() => {}),
  /** Whether the participant has allowed this before, and not taken it back. */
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
  /** Opens the share sheet, where people may choose another app than Facebook. */
  async share(post: { href: string; quote: string }): Promise<'posted' | 'shared' | 'canceled'> {
    let isOnFacebook = true
    const isShared = await handOver('facebook', post, async () => {
      isOnFacebook = await offerToFacebook({ link: post.href || undefined, text: post.quote })
    })
    if (!isShared) return 'canceled'
    return isOnFacebook ? 'posted' : 'shared'
  },
  /** Posts a new or chosen video for them; fails with a text that says why. */
  postVideo: (source: 'Camera' | 'Gallery'): Promise<void> =>
    otherApps.give('facebookVideo', { source }, () => shareVideo(source)),
  /** Tells Facebook what the participant did; a report that fails changes nothing. */
  logEvent: (name: string): void => void succeeds(plugin.logEvent({ name })),
}

async function initialize({ app_id, facebook_client_token }: FacebookApp): Promise<void> {
  const { SocialLogin } = await socialLogin()
  await SocialLogin.initialize({ facebook: { appId: app_id, clientToken: facebook_client_token } })
}

/** Set while somebody may have a session there: of all others Facebook hears nothing. */
const mark = 'usesFacebook'

async function signIn(permissions: string[]): Promise<string | undefined> {
  keyValueStore.set(mark, 'true')
  const { SocialLogin } = await socialLogin()
  await SocialLogin.login({ provider: 'facebook', options: { permissions } })
  // Its own answer lacks the token when Facebook sends an ID along.
  return facebook.accessToken()
}

/** Answers whether it went there, or to another app. */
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
  // Before that it doesn't know the session.
  await initialize(app)
  const { SocialLogin } = await socialLogin()
  await SocialLogin.logout({ provider: 'facebook' })
  keyValueStore.remove(mark)
}
