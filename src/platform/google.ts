import { Capacitor } from '@capacitor/core'

export type GoogleAnswer = { idToken?: string; serverAuthCode?: string }
export type GoogleRequest = {
  webClientId: string
  scopes: string[]
  /** Only takes up an earlier sign-in, and shows nothing. */
  silent: boolean
}

export const google = {
  /** Signs in with Google; nothing when that fails or the participant gives up. */
  async signIn(request: GoogleRequest): Promise<GoogleAnswer | undefined> {
    return signIn(request).catch(() => undefined)
  },
}

async function signIn(request: GoogleRequest): Promise<GoogleAnswer | undefined> {
  if (!Capacitor.isNativePlatform()) {
    return (await import('./browser-side')).signInWithGoogle(request)
  }
  const { webClientId, scopes, silent } = request
  const { SocialLogin } = await import('@capgo/capacitor-social-login')
  // The code with which the platform's server reads on its own comes in offline mode only.
  await SocialLogin.initialize({ google: { webClientId, mode: silent ? 'online' : 'offline' } })
  const { result } = await SocialLogin.login({
    provider: 'google',
    options: { scopes, filterByAuthorizedAccounts: silent, autoSelectEnabled: silent },
  })
  if (result.responseType === 'offline') return { serverAuthCode: result.serverAuthCode }
  return { idToken: result.idToken ?? undefined }
}
