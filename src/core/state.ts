export const coreState = {
  run: () => ({
    wifiPrompted: false,
    closeMotionModal: false,
  }),
  participant: () => ({
    responses: {} as Record<string, unknown>,
  }),
}
