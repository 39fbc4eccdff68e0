export type GoogleAnswer = { idToken?: string; serverAuthCode?: string }
type GoogleRequest = {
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

async function signIn({ webClientId, scopes, silent }: GoogleRequest): Promise<GoogleAnswer> {
  const { SocialLogin } = await import('@capgo/capacitor-social-login')
  const provider = 'google'
  const answer: GoogleAnswer = {}
  const turn = (mode: 'online' | 'offline') =>
    SocialLogin.initialize({ google: { webClientId, mode } })
  await turn('online')
  if (!silent) {
    // Else the ID token could be that of the person who signed in before.
    const { isLoggedIn } = await SocialLogin.isLoggedIn({ provider })
    if (isLoggedIn) await SocialLogin.logout({ provider })
    // The code with which the platform's server reads on its own comes in this mode, and only that.
    await turn('offline')
    const { result } = await SocialLogin.login({ provider, options: { scopes } })
    if (result.responseType === 'offline') answer.serverAuthCode = result.serverAuthCode
    await turn('online')
  }
  // Unlike a sign-in it never asks: without an earlier one it fails.
  await SocialLogin.refresh({ provider, options: {} })
  answer.idToken = (await SocialLogin.getAuthorizationCode({ provider })).jwt
  return answer
}
