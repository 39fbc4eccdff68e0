import { allPages } from './all-pages'
import { appFrame } from './app-frame'
import { calendar } from './calendar'
import { dialogs } from './dialogs'
import { homePage } from './home-page'
import { login } from './login'
import { menu } from './menu'
import { myAccount } from './my-account'
import { participantTracking } from './participant-tracking'
import { recentActivity } from './recent-activity'
import { registration } from './registration'
import { registrationOptions } from './registration-options'

/** What the login page, the bars and the boxes say: these texts load before all others. */
export const firstTexts = {
  ...allPages,
  ...appFrame,
  ...calendar,
  ...dialogs,
  ...homePage,
  ...login,
  ...menu,
  ...myAccount,
  ...participantTracking,
  ...recentActivity,
  ...registration,
  ...registrationOptions,
}
