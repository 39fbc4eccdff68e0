import { biometricSignIn } from './biometrics'
import { getEvents } from './event-choice'
import { getEventsHomePage, toggleMyEvents } from './event-switcher'
import {
  login,
  loginPageBeforeShow,
  showOrHidePassword,
  startRegistration,
  updateLoginStrings,
} from './login'
import { selectLoginEvent } from './login-event'
import { signIn } from './login-form'
import { loginSubmit, loginSubmitCb } from './sign-in'
import { createSocialLogin } from './single-sign-on'
import { enableDisableCheckAdmin } from './staff-mode'
import { accountState } from './state'

/** What the login page needs of the account: it loads before everything else. */
export const entrance = {
  state: accountState,
  pages: [login],
  operations: {
    enableDisableCheckAdmin,
    getEvents,
    getEventsHomePage,
    loginPageBeforeShow,
    loginSubmit,
    loginSubmitCb,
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
}
