/**
 * The oldest web views that the app supports: that of iOS 16, and Android's, which people can update. The names
 * are those of MDN's data, with which `npm run check` finds newer features in the code.
 */
export const oldest = { safari_ios: 16, webview_android: 111 }
