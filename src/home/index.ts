import { home as page } from './home'
import { homeState } from './state'
import {
  displayWelcomeScreens,
  getWelcomeScreens,
  getWelcomeScreensNotInitial,
  openAfterWelcome,
  showNextWelcomeScreen,
  skipWelcomeScreens,
  welcomePage,
} from './welcome-page'

export const home = {
  state: homeState,
  pages: [page, welcomePage],
  operations: {
    displayWelcomeScreens,
    getWelcomeScreens,
    getWelcomeScreensNotInitial,
    openAfterWelcome,
  },
  actions: { showNextWelcomeScreen, skipWelcomeScreens },
}
