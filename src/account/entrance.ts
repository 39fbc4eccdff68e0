import type { Room } from '../core/pl'
import { biometricSignIn } from './biometrics'
import { login, showOrHidePassword, startRegistration, updateLoginStrings } from './login'
import { signIn } from './login-form'
import { createSocialLogin } from './single-sign-on'
import { accountState } from './state'

/** The part of the account that the login page needs; it loads before everything else. */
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
