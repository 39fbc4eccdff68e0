import type { Room } from '../core/pl'
import { signInAgain } from '../core/server/expired-session'
import { cancelAccountForm } from './account-form'
import { getEventsHomePage, toggleMyEvents } from './event-switcher'
import { offerLoginEvents, selectLoginEvent } from './login-event'
import { logout } from './logout'
import { myAccount, openAccountRow } from './my-account'
import { myAddress, saveAddress } from './my-address'
import { myPersonalInfo, savePersonalInfo } from './my-personal-info'
import { mySaveSuccessPage } from './my-save-success'
import { registerForPushNotifications } from './push-channel'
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

/** Registration for an event, and the pages of My Account. The sign-in is in `entrance`, which loads first. */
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
  operations: {
    enterSession,
    getDeviceLocation,
    getEventsHomePage,
    logout,
    offerLoginEvents,
    // Offered so that a charity's own script can call or replace them.
    registerForPushNotifications,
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
