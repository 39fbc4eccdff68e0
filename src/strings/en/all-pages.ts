/**
 * Holds short texts that belong to no single page; `share_text` also labels the plugins' own share
 * button, through `words` in `shell/texts.ts`.
 */
export const allPages = {
  loading_text: 'Loading...',
  amount_hint: '$0.00',
  share_text: 'Share',
  tweet_text: 'Tweet',
}
