import type { Room } from '../core/pl'
import { biometricSignIn } from './biometrics'
import { getEventsHomePage, toggleMyEvents } from './event-switcher'
import { login, showOrHidePassword, startRegistration, updateLoginStrings } from './login'
import { selectLoginEvent } from './login-event'
import { signIn } from './login-form'
import { createSocialLogin } from './single-sign-on'
import { accountState } from './state'

/** What the login page needs of the account: it loads before everything else. */
export const entrance = {
  state: accountState,
  pages: [login],
  operations: {
    getEventsHomePage,
    updateLoginStrings,
  },
  actions: {
    biometricSignIn,
    createSocialLogin,
    selectLoginEvent,
    showOrHidePassword,
    signIn,
    startRegistration,
    toggleMyEvents,
  },
} satisfies Room
