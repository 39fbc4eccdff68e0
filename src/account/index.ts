import type { Room } from '../core/pl'
import { cancelAccountForm } from './account-form'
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
  operations: { getDeviceLocation },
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
  },
} satisfies Room
