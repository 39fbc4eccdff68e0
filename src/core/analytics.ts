import { PL } from './pl'

/** Reports on activity and its challenges are filed under this name: it stays, so that years compare. */
export const activityCategory = 'duv uzadir'

/** What the app opens anew by itself is no visit. */
export function unreported(act: () => void): void {
  const { gaTrackEvent } = PL
  PL.gaTrackEvent = () => {}
  act()
  PL.gaTrackEvent = gaTrackEvent
}
