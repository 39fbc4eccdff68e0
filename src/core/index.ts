import { settingsState } from './edition/settings'
import type { Room } from './pl'
import { coreState } from './state'

/** The base of all rooms. They import its functions, so it only adds fields to `PL`, such as the settings. */
export const core = {
  state: { ...coreState, app: () => ({ ...coreState.app(), ...settingsState.app() }) },
} satisfies Room
