export const shellState = {
  app: () => ({
    /** The share button that was tapped last. */
    element: undefined as HTMLElement | undefined,
    /** Whether a screen reader is running. */
    screenReader: false,
  }),
  event: () => ({
    /** The address of the event's website. */
    headerEventLink: '',
  }),
}
