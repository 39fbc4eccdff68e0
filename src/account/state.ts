import type { MyEventsReply } from './event-choice'
import type { LoginRequest } from './sign-in'

export const accountState = {
  participant: () => ({
    /** Who has signed in: `user_esid` is who takes part in the event that shows. */
    account_esid: undefined as string | undefined,
    myEventsResponse: undefined as MyEventsReply | undefined,
    checkAdminAndNormal: false,
    forceParticipantMode: false,
    refresh_post_data: undefined as LoginRequest | undefined,
    register_user_esid: undefined as string | undefined,
    register_event_esid: undefined as string | undefined,
    register_username: undefined as string | undefined,
    register_password: undefined as string | undefined,
    register_token: undefined as string | undefined,
    registerConnectVolunteer: false,
    eventsLength: 1,
  }),
  event: () => ({
    /** Empty where the event has none. */
    rewardsCenterUrl: undefined as string | undefined,
    hasPushNotificationTypes: true,
  }),
}
