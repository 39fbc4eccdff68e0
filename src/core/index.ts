import { settingsState } from './edition/settings'
import type { Room } from './pl'
import { coreState } from './state'

/** What every screen stands on: its functions are imported where they are needed. */
export const core = {
  state: { ...coreState, run: () => ({ ...coreState.run(), ...settingsState.run() }) },
} satisfies Room
