import { turnBack } from '../core/pages'
import { gaTrackEvent, log, track } from './analytics'
import {
  collapseMyEvents,
  resetStaticMenuColors,
  setNavBarText,
  showOrHideNavBar,
  showTeam,
} from './bars'
import { offerStoredLinks, updateUrls } from './link-set'
import { logout } from './logout'
import { changePage } from './navigation'
import { notTablet } from './not-tablet'
import { registerForPushNotifications, saveChannelId } from './push'
import { loadRooms } from './rooms'
import { shellState } from './state'
import { bindMultiFuncs } from './taps'
import { getStrings, updateLanguage } from './texts'

/** What the shell gives to the rooms. */
export const shell = {
  state: shellState,
  pages: [notTablet],
  operations: {
    bindMultiFuncs,
    changePage,
    collapseMyEvents,
    gaTrackEvent,
    getStrings,
    loadRooms,
    log,
    logout,
    offerStoredLinks,
    registerForPushNotifications,
    resetStaticMenuColors,
    saveChannelId,
    setNavBarText,
    showOrHideNavBar,
    showTeam,
    track,
    updateLanguage,
    updateUrls,
  },
  actions: { changePage, turnBack },
}
