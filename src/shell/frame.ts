import type { IconName } from '../core/icon-names'
import type { PageName } from '../core/page-names'
import type { TextKey } from '../strings'

/** The sections of the bottom bar, with the classes `base<name>Link`, `base<name>Icon` and `base<name>Text`. */
const entries = [
  { name: 'Home', text: 'home_text', page: 'home', icon: 'house' },
  { name: 'Messages', text: 'base_messages_text', page: 'base-messages', icon: 'send' },
  { name: 'Fundraise', text: 'base_fundraise_text', page: 'base-fundraise', icon: 'hand-coins' },
  { name: 'Games', text: 'base_games_text', page: 'base-games', icon: 'gamepad-2' },
  { name: 'Pages', text: 'base_pages_text', page: 'general-pages', icon: 'file-text' },
  { name: 'Team', text: 'base_team_text', page: 'general-team', icon: 'users' },
  // The page for banned participants leads all others on to the community.
  {
    name: 'Community',
    text: 'base_community_text',
    page: 'community-banned',
    icon: 'messages-square',
  },
  { name: 'Active', text: 'base_active_text', page: 'get-active', icon: 'activity' },
] satisfies { name: string; text: TextKey; page: PageName; icon: IconName }[]

/** The sections that every event has; the others are hidden at first. */
const shownFromStart = ['Home', 'Messages', 'Fundraise', 'Pages']

const bar = entries
  .map(
    ({ name, text, page, icon }) => `
      <a class="base${name}Link base${name}LinkButton ${shownFromStart.includes(name) ? '' : 'hidden'}"
        href="#${page}">
        <i class="base${name}Icon icon-${icon} static-menu-item-primary-color"></i>
        <span class="base${name}Text static-menu-item-primary-color" langId="${text}"></span>
      </a>`,
  )
  .join('')

/**
 * Returns the markup around the pages. It has the bottom bar twice, and `placeBottomBar` shows one of them: the
 * one above the page if a screen reader is running, otherwise the one below. The event's name in the top bar is a
 * button that `event-switcher.ts` enables if there are other events.
 */
export function frame(): string {
  return `
    <div class="environment">
      <header id="top_nav_container" class="topnavbar hidden">
        <img id="main__logo__" class="main__logo" alt="">
        <button id="mobile_home_header_switch_events" class="event-switch hidden"
          data-action="toggleMyEvents" disabled>
          <small id="mobile_home_header_my_events" langId="mobile_home_header_my_events"></small>
          <span>
            <b id="topnavbar_event_name_text" class="event-name"></b>
            <i id="myEventsArrowDown" class="icon-chevron-down"></i>
            <i id="myEventsArrowUp" class="icon-chevron-up hidden"></i>
          </span>
        </button>
        <a id="topnavbarbell" href="#recent-activity">
          <i id="topnavbar-icon-bell" class="icon-bell topnavbar-icon-default-color"></i>
          <span class="visually-hidden" langId="mobile_recent_activity_bell"></span>
          <span id="navbar-bell-circle" class="count hidden">
            <span id="navbar-bell-number"></span>
            <span class="visually-hidden" langId="mobile_recent_activity_bell_unread"></span>
          </span>
        </a>
        <a id="topnavbarsettings" href="#my-account" langLabel="mobile_my_account_title">
          <i id="topnavbar-icon-cog" class="icon-settings topnavbar-icon-default-color"></i>
        </a>
      </header>
      <div id="eventList" class="event-list hidden"></div>
      <nav id="top_bottom_nav_container" class="nav hidden">${bar}</nav>
      <main id="main_content_div"></main>
      <nav id="bottom_nav_container" class="nav hidden">${bar}</nav>
    </div>`
}
