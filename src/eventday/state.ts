import type { VolunteerParticipant } from './offline-list'
import type { SelfCheckinRegistration } from './self-check-in'
import type { ParticipantTrackingData } from './tracking-map'
import type { VolunteerCheckinStatus } from './volunteer-status'

/** Fields of `PL`: those of `app` stay until the app closes, those of `event` are reset with the event. */
export const eventdayState = {
  app: () => ({
    /** The participant whom a spectator follows from the login page. */
    participant_tracking_data: undefined as ParticipantTrackingData | undefined,
    /** The timer by which the participant's own recording sends its position to spectators each minute. */
    track_participant_interval: undefined as ReturnType<typeof setInterval> | undefined,
  }),
  event: () => ({
    /** The position of the start, near which participants check themselves in. */
    selfcheckin_latitude: undefined as number | undefined,
    selfcheckin_longitude: undefined as number | undefined,
    /** Whether self check-in is offered today. */
    selfcheckin_display: false,
    /** Whether the platform knows that the participant was reminded to check in. */
    selfcheckin_prompted: false,
    /** Whether the phone has shown that reminder. */
    selfcheckin_notified: false,
    /** Whether the participant was told that an approximate location is not enough. */
    toldRough: false,
    /** The participant and those whom they can check in as well. */
    all_checkin_registrations: [] as SelfCheckinRegistration[],

    /** The volunteers' list of all participants; undefined until it is loaded. */
    admin_checkin_participants: undefined as VolunteerParticipant[] | undefined,
    /** Whether the volunteer was told that the device can't store check-ins. */
    toldUnkept: false,
    volunteer_sync_frequency_minutes: undefined as number | undefined,
    /** Whether the regular sync of the volunteers' list has begun. */
    volunteerTimerStarted: false,
    /** Whether the participant is a volunteer, and which of the volunteers' cards home shows. */
    volunteer_checkin_status: {} as VolunteerCheckinStatus,
    /** The results of the search, in the chosen order. */
    admin_checkin_display_participants: [] as VolunteerParticipant[],
    /** How many results are listed at most; "Show more" raises it. */
    admin_checkin_display_count: 0,
    adminCheckinSortType: undefined as 'name' | 'team_name' | 'checked_in' | undefined,
    /** Whether the order is ascending. */
    adminCheckinSortDir: true,
  }),
}
