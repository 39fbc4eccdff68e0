import { checkConnection, getConnection } from './connection'
import { displayMsg, modalMsg } from './dialogs'
import { openChildBrowser, replaceString } from './links'
import {
  hideLoader,
  noTimeoutHideLoader,
  noTimeoutShowLoader,
  showLoader,
  triggerSuccess,
} from './loader'
import { settingsState } from './settings'
import { coreState } from './state'
import { getLocalStorageObj, setLocalStorageObj } from './store'

export const core = {
  state: { ...coreState, run: () => ({ ...coreState.run(), ...settingsState.run() }) },
  operations: {
    checkConnection,
    getConnection,
    displayMsg,
    modalMsg,
    openChildBrowser,
    replaceString,
    showLoader,
    hideLoader,
    noTimeoutShowLoader,
    noTimeoutHideLoader,
    triggerSuccess,
    getLocalStorageObj,
    setLocalStorageObj,
  },
}
