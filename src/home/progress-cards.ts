import { showIf } from '../core/drawing'
import { isKylmarEdition } from '../core/edition/editions'
import type { PageName } from '../core/page-names'
import { type ActionName, type Card, PL } from '../core/pl'
import type { TextKey } from '../strings'
import eventDetails from './event-details.html?raw'
import './progress-cards.css'
import { tabBar } from './tabs'

type Money = {
  /** Whose money the card shows; the name is also part of the ids. */
  name: 'my' | 'team' | 'company'
  heading?: string
  /** The action of the pencil beside the goal, and its label. */
  editGoal?: { action: ActionName; label: TextKey }
  /**
   * The link to the page with all fundraising pages, where `action` chooses the tab. `id` also names its text,
   * `ofRuns` its other text in Kylmar's editions.
   */
  editPage: { id: TextKey; action: ActionName; ofRuns?: TextKey }
  /** The markup with the number of teams and participants. */
  size?: string
  buttons: string
}

/** The place for the rank, which the leaderboards fill in some editions. */
const ownRank = (name: 'my' | 'team') =>
  `<small id="fundraising_progress_kylmar_${name}_rankings" class="hidden"></small>`

/** A label with different words in Kylmar's editions, which are runs; `prepare` hides one of the two. */
const label = (words: TextKey, ofRuns = words) => `
  <span class="of-others" langId="${words}"></span>
  <span class="of-runs hidden" langId="${ofRuns}"></span>`

/** The dark card with the raised money, the goal and the progress bar. */
function moneyCard({ name, heading = '', editGoal, editPage, size = '', buttons }: Money): string {
  const figures = `mobile_${name}_progress_bar`
  // The ids and texts of the participant's own money don't all follow the pattern of team and company.
  const bar = name === 'my' ? 'progress_bar' : `${name}_progress_bar`
  const words = `mobile_home_${name === 'my' ? 'user' : name}`
  const pencil = editGoal
    ? `<button id="${name}_progress_bar_goal_combo" data-action="${editGoal.action}">
        <span class="icon-word" langId="${editGoal.label}"></span> <i class="icon-pencil"></i>
      </button>`
    : ''
  return `
    <section id="${name}_progress_bar"
      class="card hero fundraising_${name}_progress_bar ${name === 'my' ? '' : 'hidden'}">
      ${heading}
      <div class="row">
        <div>
          <small langId="${words}_raised"></small>
          <strong id="${figures}_raised_numeric_span" class="awaited"></strong>
        </div>
        <div class="editable-figure">
          <small langId="${words}_goal"></small>
          ${pencil}
          <strong id="${figures}_goal_numeric_span" class="dim awaited"></strong>
        </div>
      </div>
      <div class="bar"><div id="${bar}_overlay" style="width: 0"></div></div>
      <div class="row">
        <small id="${bar}_percentage"></small>
        <a id="${editPage.id}" href="#general-pages" data-action="${editPage.action}">
          ${label(editPage.id, editPage.ofRuns)} <i class="icon-chevron-right"></i>
        </a>
      </div>
      ${name === 'company' ? '' : ownRank(name)}
      ${size}
      <div class="buttons">${buttons}</div>
    </section>`
}

type PageButton = { label: TextKey; page: PageName; action: ActionName; classes?: string }
/** A link that looks like a button; its action prepares the page that it opens. */
const button = ({ label, page, action, classes = '' }: PageButton) => `
  <a class="btn small ${classes}" href="#${page}" data-action="${action}" langId="${label}"></a>`

const askForDonations = button({
  label: 'home_ask_for_donations',
  page: 'base-messages',
  action: 'askForDonations',
})
/** Hidden until the platform says that the event takes checks. */
const depositChecks = button({
  label: 'home_deposit_checks',
  page: 'base-fundraise',
  action: 'openDonations',
  classes: 'custom_deposit_checks_button hidden',
})
/** More buttons on the team's card, in Kylmar's editions only. */
const forRuns = `
  <div class="of-runs hidden">
    <a id="request_donations_button" class="btn small" href="#base-messages"
      data-action="askForDonations" langId="request_team_donations"></a>
    ${depositChecks}
  </div>`
const recruitTeam = button({
  label: 'home_recruit_team',
  page: 'base-messages',
  action: 'tryShowRecruitMessages',
  classes: 'custom_recruit_team_button',
})

/**
 * The tabs with the money raised by the participant, their team and company, and the event's details. The room
 * `fundraising` shows those that the participant has.
 */
const markup = [
  tabBar('fundraising_basic_data_selection_table', { hiddenAtFirst: 'tabs' }),
  moneyCard({
    name: 'my',
    editGoal: { action: 'editPersonalGoal', label: 'mobile_my_progress_edit_goal_text' },
    editPage: {
      id: 'home_edit_my_fundraising_page',
      action: 'editMyPage',
      ofRuns: 'home_kylmar_edit_my_fundraising_page',
    },
    buttons: askForDonations + depositChecks,
  }),
  moneyCard({
    name: 'team',
    heading: '<h2 id="home_fundraising_progress_team_name"></h2>',
    editGoal: { action: 'editTeamGoal', label: 'mobile_team_progress_edit_goal_text' },
    editPage: { id: 'home_edit_team_fundraising_page', action: 'editTeamPage' },
    buttons: forRuns + recruitTeam,
  }),
  moneyCard({
    name: 'company',
    heading: '<h2 id="home_fundraising_progress_company_name"></h2>',
    editPage: { id: 'home_edit_company_fundraising_page', action: 'editCompanyPage' },
    size: `
      <div class="row">
        <small><b id="company_progress_team_count"></b>
          <span langId="company_progress_team_count_label"></span></small>
        <small><b id="company_progress_participant_count"></b>
          <span langId="company_progress_participant_count_label"></span></small>
      </div>`,
    buttons: askForDonations,
  }),
  eventDetails.replace('{website}', label('home_event_website', 'home_kylmar_event_website')),
].join('')

export const progress: Card = {
  markup,
  prepare() {
    showIf(isKylmarEdition(), '[data-card=progress] .of-runs')
    showIf(!isKylmarEdition(), '[data-card=progress] .of-others')
    // The reply has the name of the team, which the card shows.
    return PL.loadTeamPage()
  },
}
