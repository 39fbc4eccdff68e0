import { cancelAccountForm } from './account-form'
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
import { myAccount, openAccountRow } from './my-account'
import {
  getMyAddress,
  myAddress,
  myAddressSave,
  myAddressValidation,
  saveAddress,
} from './my-address'
import {
  getMyPersonalInfo,
  myPersonalInfo,
  myPersonalInfoSave,
  myPersonalInfoValidation,
  savePersonalInfo,
} from './my-personal-info'
import { mySaveSuccess, mySaveSuccessPage } from './my-save-success'
import {
  displayPushNotificationList,
  getPushNotificationTypes,
  pushNotifications,
  savePushNotification,
} from './push-notifications'
import {
  backToEvents,
  finishLoginRegistration,
  loginToRegister,
  registerUser,
  registerVolunteer,
  registrationPages,
} from './registration'
import { getAllEvents, registerZip, searchEventsByZip } from './registration-events'
import { loginSubmit, loginSubmitCb } from './sign-in'
import { createSocialLogin } from './single-sign-on'
import { enableDisableCheckAdmin } from './staff-mode'
import { accountState } from './state'

/** Signing in, choosing an event, registering for one, and looking after the account. */
export const account = {
  state: accountState,
  pages: [
    login,
    registerZip,
    ...registrationPages,
    myAccount,
    myPersonalInfo,
    myAddress,
    mySaveSuccessPage,
    pushNotifications,
  ],
  operations: {
    displayPushNotificationList,
    enableDisableCheckAdmin,
    getEvents,
    getEventsHomePage,
    getMyAddress,
    getMyPersonalInfo,
    getPushNotificationTypes,
    loginPageBeforeShow,
    loginSubmit,
    loginSubmitCb,
    myAddressSave,
    myAddressValidation,
    myPersonalInfoSave,
    myPersonalInfoValidation,
    mySaveSuccess,
    registerVolunteer,
    savePushNotification,
    updateLoginStrings,
  },
  actions: {
    backToEvents,
    biometricSignIn,
    cancelAccountForm,
    createSocialLogin,
    finishLoginRegistration,
    getAllEvents,
    loginToRegister,
    openAccountRow,
    registerUser,
    registerVolunteer,
    saveAddress,
    savePersonalInfo,
    searchEventsByZip,
    selectLoginEvent,
    showOrHidePassword,
    signIn,
    startRegistration,
    toggleMyEvents,
  },
}
