/** What plugins write on buttons of their own; the shell gives the words, in the language in use. */
export const words = {
  close: () => '',
  cancel: () => '',
  share: () => '',
}
