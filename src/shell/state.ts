export const shellState = {
  run: () => ({
    element: undefined as HTMLElement | undefined,
    previousActiveElement: undefined as HTMLElement | undefined,
    screenReader: false,
  }),
  participant: () => ({
    multipleEvents: undefined as string | undefined,
  }),
  event: () => ({
    headerEventLink: '',
    /** Whether there are news to offer. */
    showNewsFeed: undefined as string | undefined,
  }),
}
