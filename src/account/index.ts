import type { Room } from '../core/pl'
import { signInAgain } from '../core/sign-out'
import { cancelAccountForm } from './account-form'
import { getEventsHomePage, toggleMyEvents } from './event-switcher'
import { offerLoginEvents, selectLoginEvent } from './login-event'
import { logout } from './logout'
import { myAccount, openAccountRow } from './my-account'
import { myAddress, saveAddress } from './my-address'
import { myPersonalInfo, savePersonalInfo } from './my-personal-info'
import { mySaveSuccessPage } from './my-save-success'
import { pushNotifications } from './push-notifications'
import {
  backToEvents,
  finishLoginRegistration,
  loginToRegister,
  registerUser,
  registerVolunteer,
  registrationPages,
} from './registration'
import {
  getAllEvents,
  getDeviceLocation,
  registerZip,
  searchEventsByZip,
} from './registration-events'
import { enterSession } from './session'

/** Registering for an event, and looking after the account; `entrance` holds the sign-in. */
export const account = {
  pages: [
    registerZip,
    ...registrationPages,
    myAccount,
    myPersonalInfo,
    myAddress,
    mySaveSuccessPage,
    pushNotifications,
  ],
  // The login page is there before the registration.
  operations: {
    enterSession,
    getDeviceLocation,
    getEventsHomePage,
    logout,
    offerLoginEvents,
    signInAgain,
  },
  actions: {
    backToEvents,
    cancelAccountForm,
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
    toggleMyEvents,
  },
} satisfies Room
