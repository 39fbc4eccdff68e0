import type { Destination } from '../core/page-names'
import type { Outcome } from '../core/server/request'
import type { Story } from './story'
import type { WelcomeScreen } from './welcome-page'

/** The room's fields of `PL`: `participant` has those that last until the sign-out, `event` those of an event. */
export const homeState = {
  participant: () => ({
    /** Whether the welcome screens have been shown since the sign-in. */
    displayedWelcomeScreens: false,
  }),
  event: () => ({
    /** The first name of the event's participant: one account may have registered several people. */
    getUserInfoFirstName: '',
    /** The latest request for the participant's record; undefined if it has failed. */
    askingParticipant: undefined as Promise<Outcome> | undefined,
    /** The e-mail with which people ask the charity about the event: its address, text and subject. */
    eventQuestionsEmail: '',
    eventQuestionsBody: '',
    eventQuestionsSubject: '',
    welcomeScreens: [] as WelcomeScreen[],
    /** The page that opens after the welcome screens. */
    pageDataAfterWelcomeScreen: '#home' as Destination,
    /** The stories whose dates include today. */
    stories: [] as Story[],
    /** The link to register for next year. */
    nextYearUrl: undefined as string | undefined,
    eventDayGreeting: '',
    /** The link that the button of the next step opens, and the platform's word for what the button does. */
    goToUrl: '',
    nextStepsButtonAction: undefined as string | undefined,
    // Whether each card for the top of home is due; `home-places.ts` has their order.
    show_whats_next: false,
    show_featured_sponsor: false,
    show_event_day: false,
    show_self_checkin: false,
    show_volunteer_before_event_day: false,
    show_volunteer_on_event_day: false,
    /** Whether the leaderboard of teams shows instead of that of participants, in editions with one per tab. */
    isTeamInView: false,
  }),
}
