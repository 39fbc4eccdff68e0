import type { Room } from '../core/pl'
import { biometricSignIn } from './biometrics'
import { login, showOrHidePassword, startRegistration, updateLoginStrings } from './login'
import { signIn } from './login-form'
import { createSocialLogin } from './single-sign-on'
import { accountState } from './state'

/** The part of the room `account` that the login page needs. It loads first; the rest is in `index.ts`. */
export const entrance = {
  state: accountState,
  pages: [login],
  operations: {
    updateLoginStrings,
  },
  actions: {
    biometricSignIn,
    createSocialLogin,
    showOrHidePassword,
    signIn,
    startRegistration,
  },
} satisfies Room
