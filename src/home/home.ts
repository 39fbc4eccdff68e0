import { appCfg } from '../core/config'
import { draw } from '../core/drawing'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { markSection } from '../core/sections'
import { text } from '../core/text'
import markup from './home.html?raw'

export const home: Page = {
  id: 'home',
  markup,
  beforeShow: homePageBeforeShow,
  show: () => PL.addToGroup(),
}

function homePageBeforeShow(): void {
  markSection('Home')
  draw('#home_page_greeting', text('mobile_home_welcome_hello'))
  draw('.eventHeader', appCfg.event_display_name || appCfg.event_name || '')
  PL.getEventsHomePage()
}
