export const arState = {
  run: () => ({
    filterUser: undefined as Record<string, unknown> | undefined,
    filterChat: undefined as unknown,
    filterChannel: undefined as unknown,
    arAudioMessage: undefined as unknown,
  }),
  participant: () => ({
    arFlowersData: undefined as Record<string, unknown>[] | undefined,
    arFlowerEdit: undefined as Record<string, unknown> | undefined,
  }),
}
