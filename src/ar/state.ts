export const arState = {
  run: () => ({
    arAudioMessage: undefined as unknown,
  }),
  participant: () => ({
    arFlowersData: undefined as Record<string, unknown>[] | undefined,
    arFlowerEdit: undefined as Record<string, unknown> | undefined,

    // The chat that screens dedications, connected as the participant
    filterUser: undefined as Record<string, unknown> | undefined,
    filterChat: undefined as unknown,
    filterChannel: undefined as unknown,
  }),
}
