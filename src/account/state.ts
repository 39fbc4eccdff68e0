import type { MyEventsReply } from './event-choice'
import type { LoginRequest } from './sign-in'

export const accountState = {
  participant: () => ({
    /** The id of the signed-in account; `appCfg.user_esid` is the current event's participant. */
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
    /** Empty if the event has no reward centre. */
    rewardsCenterUrl: undefined as string | undefined,
    hasPushNotificationTypes: true,
  }),
}
