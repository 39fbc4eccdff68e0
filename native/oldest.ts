/**
 * The oldest web views that the app runs in: that of iOS 16, for which its project is made, and Android's
 * as people update it. They have the names of MDN's list, by which `npm run check` finds what is newer.
 */
export const oldest = { safari_ios: 16, webview_android: 111 }
