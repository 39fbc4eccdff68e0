import { settingsState } from './edition/settings'
import type { Room } from './pl'
import { coreState } from './state'

/** The base of all rooms, which import its functions; only its state is in `PL`. */
export const core = {
  state: { ...coreState, app: () => ({ ...coreState.app(), ...settingsState.app() }) },
} satisfies Room
