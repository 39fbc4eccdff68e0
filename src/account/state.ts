import type { MyEventsReply } from './event-choice'
import type { LoginRequest } from './sign-in'

/** Fields of `PL`: those of `participant` are reset at the sign-out, those of `event` also with the event. */
export const accountState = {
  participant: () => ({
    /** The id of the signed-in account; `appCfg.user_esid` is the current event's participant. */
    account_esid: undefined as string | undefined,
    /** The list of events from the sign-in, until it is used. */
    myEventsResponse: undefined as MyEventsReply | undefined,
    /** Whether the person is staff, and also takes part in events. */
    checkAdminAndNormal: false,
    /** Whether staff have switched to participant mode. */
    forceParticipantMode: false,
    /** The accepted sign-in, which is sent again to renew the session. */
    refresh_post_data: undefined as LoginRequest | undefined,
    // The account and event of a registration that has begun.
    register_user_esid: undefined as string | undefined,
    register_event_esid: undefined as string | undefined,
    register_username: undefined as string | undefined,
    register_password: undefined as string | undefined,
    register_token: undefined as string | undefined,
    /** Whether a volunteer registers somebody who has come to the event. */
    registerConnectVolunteer: false,
    /** The number of events for which the account is registered; 1 until they have loaded. */
    eventsLength: 1,
  }),
  event: () => ({
    /** Empty if the event has no reward centre. */
    rewardsCenterUrl: undefined as string | undefined,
    /** Whether the event sends push messages; true until My Account has loaded their kinds. */
    hasPushNotificationTypes: true,
  }),
}
