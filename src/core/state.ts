/** What the platform knows of the participant in their event. */
export type ParticipantRecord = {
  first_name?: string | null
  last_name?: string | null
  /** `id` is -1 for somebody who is on no team. */
  team?: { id?: number | string; captain?: boolean | null } | null
  company?: { id?: number | string; coordinator?: boolean } | null
}

export const coreState = {
  run: () => ({ wifiPrompted: false }),
  event: () => ({
    /** The last reply of the calls that other screens read too. */
    responses: {} as { getUserInfo?: ParticipantRecord } & Record<string, unknown>,
  }),
}
