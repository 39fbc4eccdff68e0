import { draw } from '../core/drawing'
import { type Page, run } from '../core/pages'
import { PL } from '../core/pl'
import { markSection } from '../core/sections'
import { text } from '../core/text'
import greeting from './greeting.html?raw'
import nextSteps from './next-steps.html?raw'
import { loadPersonalPage, personalPage } from './personal-page'
import { progressCards } from './progress-cards'

/** The cards from top to bottom: two columns on a tablet, one below the other on a phone. */
const columns = [{ nextSteps, progressCards }, { personalPage }]

export const home: Page = {
  id: 'home',
  markup: `${greeting}
    <div class="columns">
      ${columns.map((cards) => `<div>${Object.values(cards).join('')}</div>`).join('')}
    </div>`,
  beforeShow: homePageBeforeShow,
  show: () => PL.addToGroup(),
}

/** What each visit starts, in this order; no step waits for the replies of those before it. */
const preparation = [
  () => markSection('Home'),
  () => PL.gaTrackEvent('mobile nav', 'bar', 'home'),
  greet,
  () => PL.getEventsHomePage(),
  loadPersonalPage,
]

export function homePageBeforeShow(): void {
  for (const step of preparation) run(step)
}

/** The name is that of the latest visit until the participant's record arrives. */
export function greet(): void {
  const name = PL.getUserInfoFirstName
  draw('#fundraising-name-welcome', [text('mobile_home_welcome_hello'), name && ` ${name}`, '!'])
}
