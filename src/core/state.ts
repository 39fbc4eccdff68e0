/** The platform's record of the participant in the current event. */
export type ParticipantRecord = {
  first_name?: string | null
  last_name?: string | null
  /** `id` is -1 for participants without a team. */
  team?: { id?: number | string; captain?: boolean | null } | null
  company?: { id?: number | string; coordinator?: boolean } | null
}

export const coreState = {
  app: () => ({ wifiPrompted: false }),
  event: () => ({
    /** The latest replies of some endpoints, which several rooms read. */
    responses: {} as { getUserInfo?: ParticipantRecord } & Record<string, unknown>,
  }),
}
