export const coreState = {
  run: () => ({ wifiPrompted: false }),
  event: () => ({
    /** The last reply of the calls that other screens read too. */
    responses: {} as Record<string, unknown>,
  }),
}
