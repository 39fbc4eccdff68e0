import { loadSocialChannels } from './channels'
import { showSchedule } from './schedule-tab'
import { sharingState } from './state'

export const sharing = {
  state: sharingState,
  cards: { socialChannels: { prepare: loadSocialChannels } },
  operations: { showSchedule },
}
