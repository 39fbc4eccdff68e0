import { checkConnection, getConnection } from './connection'
import { displayMsg, modalMsg } from './dialogs'
import {
  howDoesArcadeWork,
  motionTrackingDetailsArHelp,
  openColoringSheet,
  openLinkedInCustomURL,
  viewPartyAuctionInfo,
  viewVirtualMosaic,
} from './link-openers'
import { openChildBrowser, replaceString } from './links'
import {
  hideLoader,
  noTimeoutHideLoader,
  noTimeoutShowLoader,
  showLoader,
  triggerSuccess,
} from './loader'
import { addToGroup, getFacebookId, setFacebookId, updateToken } from './platform-calls'
import { settingsState } from './settings'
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
