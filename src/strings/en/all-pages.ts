export const allPages = {
  iscroll_pull_label: 'Pull down to refresh...',
  iscroll_release_label: 'Release to refresh...',
  iscroll_load_label: 'Loading...',
  loading_text: 'Loading...',
  amount_hint: '$0.00',
  share_text: 'Share',
  view_text: 'View',
  tweet_text: 'Tweet',
  welcome_text: 'Welcome',
}
