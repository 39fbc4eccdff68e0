import { displayMsg, modalMsg } from './dialogs/dialogs'
import { settingsState } from './edition/settings'
import {
  howDoesArcadeWork,
  motionTrackingDetailsArHelp,
  openColoringSheet,
  openLinkedInCustomURL,
  viewPartyAuctionInfo,
  viewVirtualMosaic,
} from './links/link-openers'
import { openChildBrowser, replaceString } from './links/links'
import { checkConnection, getConnection } from './server/connection'
import {
  hideLoader,
  noTimeoutHideLoader,
  noTimeoutShowLoader,
  showLoader,
  triggerSuccess,
} from './server/loader'
import { addToGroup, getFacebookId, setFacebookId, updateToken } from './server/platform-calls'
import { coreState } from './state'
import { getLocalStorageObj, setLocalStorageObj } from './store'

/** What every screen stands on. */
export const core = {
  state: { ...coreState, run: () => ({ ...coreState.run(), ...settingsState.run() }) },
  operations: {
    addToGroup,
    checkConnection,
    displayMsg,
    getConnection,
    getFacebookId,
    getLocalStorageObj,
    hideLoader,
    howDoesArcadeWork,
    modalMsg,
    motionTrackingDetailsArHelp,
    noTimeoutHideLoader,
    noTimeoutShowLoader,
    openChildBrowser,
    openColoringSheet,
    openLinkedInCustomURL,
    replaceString,
    setFacebookId,
    setLocalStorageObj,
    showLoader,
    triggerSuccess,
    updateToken,
    viewPartyAuctionInfo,
    viewVirtualMosaic,
  },
  actions: { howDoesArcadeWork, motionTrackingDetailsArHelp },
}
