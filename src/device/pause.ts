import { on } from './events'

let isPaused = document.hidden
on('pause', () => {
  isPaused = true
})
on('resume', () => {
  isPaused = false
})

/**
 * Returns whether the app is in the background. `document.hidden` doesn't tell, because on Android the page stays
 * visible while the position is watched (`PocketWebView.java`).
 */
export const isBehindOthers = (): boolean => isPaused
