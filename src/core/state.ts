/** The platform's record of the participant in the current event. */
export type ParticipantRecord = {
  first_name?: string | null
  last_name?: string | null
  /** `id` is -1 for participants without a team. */
  team?: { id?: number | string; captain?: boolean | null } | null
  company?: { id?: number | string; coordinator?: boolean } | null
}

/** Fields of `PL`: those of `app` stay until the app closes, those of `event` are reset with the event. */
export const coreState = {
  app: () => ({
    /** Whether people were advised to use Wi-Fi, which happens once after each start. */
    wifiPrompted: false,
  }),
  event: () => ({
    /** The latest replies of some endpoints, which several rooms read. */
    responses: {} as { getUserInfo?: ParticipantRecord } & Record<string, unknown>,
  }),
}
