import { cancelAccountForm } from './account-form'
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
  operations: {
    displayPushNotificationList,
    getDeviceLocation,
    getMyAddress,
    getMyPersonalInfo,
    getPushNotificationTypes,
    myAddressSave,
    myAddressValidation,
    myPersonalInfoSave,
    myPersonalInfoValidation,
    mySaveSuccess,
    registerVolunteer,
    savePushNotification,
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
  },
}
