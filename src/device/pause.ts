import { on } from './events'

let isPaused = document.hidden
on('pause', () => {
  isPaused = true
})
on('resume', () => {
  isPaused = false
})

/**
 * Whether people are elsewhere. `document.hidden` doesn't tell, because on Android the page counts as visible
 * while the position is watched (`PocketWebView.java`).
 */
export const isBehindOthers = (): boolean => isPaused
