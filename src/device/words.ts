/** What plugins write on buttons of their own, where they would else speak English. */
export const words = {
  close: () => 'Close',
  cancel: () => 'Cancel',
  share: () => 'Share',
}
