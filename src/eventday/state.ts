import type { VolunteerParticipant } from './offline-list'
import type { SelfCheckinRegistration } from './self-check-in'
import type { ParticipantTrackingData } from './tracking-map'
import type { VolunteerCheckinStatus } from './volunteer-status'

export const eventdayState = {
  run: () => ({
    /** Whom a spectator follows, from the login page. */
    participant_tracking_data: undefined as ParticipantTrackingData | undefined,
    track_participant_interval: undefined as ReturnType<typeof setInterval> | undefined,
  }),
  event: () => ({
    // Self check-in
    selfcheckin_latitude: undefined as number | undefined,
    selfcheckin_longitude: undefined as number | undefined,
    /** The event is today. */
    selfcheckin_display: false,
    /** The platform knows that the participant has been told to check in. */
    selfcheckin_prompted: false,
    selfcheckin_notified: false,
    all_checkin_registrations: [] as SelfCheckinRegistration[],

    /** Everybody who takes part, for volunteers; nothing until a list is loaded. */
    admin_checkin_participants: undefined as VolunteerParticipant[] | undefined,
    /** The volunteer knows that the device keeps no check-ins. */
    toldUnkept: false,
    volunteer_sync_frequency_minutes: undefined as number | undefined,
    volunteerTimerStarted: false,
    volunteer_checkin_status: {} as VolunteerCheckinStatus,
    /** Those whom the search has found, in the order that was asked for last. */
    admin_checkin_display_participants: [] as VolunteerParticipant[],
    admin_checkin_display_count: 0,
    adminCheckinSortType: undefined as 'name' | 'team_name' | 'checked_in' | undefined,
    /** From the first to the last. */
    adminCheckinSortDir: true,
  }),
}
