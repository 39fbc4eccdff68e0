import type { Destination } from '../core/page-names'
import type { Outcome } from '../core/server/request'
import type { Story } from './story'
import type { WelcomeScreen } from './welcome-page'

export const homeState = {
  participant: () => ({
    displayedWelcomeScreens: false,
  }),
  event: () => ({
    /** Of the person who takes part: an account may have registered several. */
    getUserInfoFirstName: '',
    /** The latest request for the participant's record, unless that did not arrive. */
    askingParticipant: undefined as Promise<Outcome> | undefined,
    eventQuestionsEmail: '',
    eventQuestionsBody: '',
    eventQuestionsSubject: '',
    welcomeScreens: [] as WelcomeScreen[],
    pageDataAfterWelcomeScreen: '#home' as Destination,
    /** Those that can be read today. */
    stories: [] as Story[],
    /** Where people register again, once that is possible. */
    nextYearUrl: undefined as string | undefined,
    eventDayGreeting: '',
    goToUrl: '',
    nextStepsButtonAction: undefined as string | undefined,
    show_whats_next: false,
    show_featured_sponsor: false,
    show_event_day: false,
    show_self_checkin: false,
    show_volunteer_before_event_day: false,
    show_volunteer_on_event_day: false,
    /** The team's progress was chosen in place of the participant's own. */
    isTeamInView: false,
  }),
}
