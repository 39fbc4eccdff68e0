import type { ServerReply } from '../core/server/request'
import type { LoginRequest } from './sign-in'

/** An event in the platform's list. */
export type ListedEvent = {
  /** The id of an event that is stored on the platform itself; for others it is `id`. */
  esid?: string
  id?: string
  name: string
  display_name?: string | null
  app_name?: string
  dfid?: string
  prettyDate?: string
  user_esid?: string
  subUsers?: { id: string; first_name?: string; last_name?: string }[]
}

/** For people without a registration, `data` is a record with `success` false. */
export type MyEventsReply = ServerReply<ListedEvent[] | { success: false }>

/** An event and the person who takes part in it. */
export type EventChoice = {
  event_esid: string
  user_esid: string
  event: ListedEvent
  /** The person's name, if the account has registered several people. */
  person: string
}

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
