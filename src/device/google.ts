export type GoogleAnswer = { idToken?: string; serverAuthCode?: string }
type GoogleRequest = {
  webClientId: string
  scopes: string[]
  /** Whether to renew an earlier sign-in only, without showing anything. */
  silent: boolean
}

export const google = {
  /** Signs in with Google; returns `undefined` if that fails or people cancel. */
  async signIn(request: GoogleRequest): Promise<GoogleAnswer | undefined> {
    return signIn(request).catch(() => undefined)
  },
}

async function signIn({ webClientId, scopes, silent }: GoogleRequest): Promise<GoogleAnswer> {
  const { SocialLogin } = await import('@capgo/capacitor-social-login')
  const provider = 'google'
  const answer: GoogleAnswer = {}
  const setMode = (mode: 'online' | 'offline') =>
    SocialLogin.initialize({ google: { webClientId, mode } })
  await setMode('online')
  if (!silent) {
    // Signs the former person out first, because the ID token could be theirs otherwise.
    const { isLoggedIn } = await SocialLogin.isLoggedIn({ provider })
    if (isLoggedIn) await SocialLogin.logout({ provider })
    // The "offline" mode returns only the code with which the platform's server reads data later.
    await setMode('offline')
    const { result } = await SocialLogin.login({ provider, options: { scopes } })
    if (result.responseType === 'offline') answer.serverAuthCode = result.serverAuthCode
    await setMode('online')
  }
  // `refresh` never asks people anything; it fails without an earlier sign-in.
  await SocialLogin.refresh({ provider, options: {} })
  // In the "online" mode this call returns the ID token, despite its name.
  answer.idToken = (await SocialLogin.getAuthorizationCode({ provider })).jwt
  return answer
}
