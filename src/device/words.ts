/** The words for the plugins' own buttons. The shell sets them, in the current language. */
export const words = {
  close: () => '',
  cancel: () => '',
  share: () => '',
}
