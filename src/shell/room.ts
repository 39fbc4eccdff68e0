import { openNamedLink } from '../core/links/links'
import { turnBack } from '../core/pages'
import type { Room } from '../core/pl'
import { gaTrackEvent, log, track } from './analytics'
import { collapseMyEvents, resetStaticMenuColors, showOrHideNavBar, showTeam } from './bars'
import { offerStoredLinks, updateUrls } from './link-set'
import { changePage, leaveFor } from './navigation'
import { notTablet } from './not-tablet'
import { loadRooms } from './rooms'
import { shellState } from './state'
import { getStrings } from './texts'

/** The operations and actions of the shell, which the other rooms use. */
export const shell = {
  state: shellState,
  pages: [notTablet],
  operations: {
    changePage,
    collapseMyEvents,
    gaTrackEvent,
    getStrings,
    loadRooms,
    log,
    offerStoredLinks,
    resetStaticMenuColors,
    showOrHideNavBar,
    showTeam,
    track,
    updateUrls,
  },
  // After a tap `changePage` first asks people who would lose what they have typed.
  actions: { changePage: leaveFor, openNamedLink, turnBack },
} satisfies Room
