export const shellState = {
  run: () => ({
    element: undefined as HTMLElement | undefined,
    screenReader: false,
  }),
  event: () => ({
    headerEventLink: '',
  }),
}
