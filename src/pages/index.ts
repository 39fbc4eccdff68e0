import type { Room } from '../core/pl'
import { removeEmojis } from './emoji'
import { generalPages, renewPages, tabTaps } from './general-pages'
import { copyPageLink, previewPage, sharePage } from './link-actions'
import { updateCompanyName, updateTeamName } from './names'
import { editPageLink, loadPersonalPageUrl } from './page-links'
import {
  changePagePhoto,
  loadCompanyPagePhoto,
  loadPersonalPagePhoto,
  loadPhoto,
  loadTeamPagePhoto,
  showPagePhoto,
} from './page-photos'
import { pagesState } from './state'
import { getPersonalPage, loadCompanyPage, loadTeamPage } from './story'
import { cancelStory, editStory, saveStory } from './story-editing'

/** The fundraising pages of participants, teams and companies. */
export const pages = {
  state: pagesState,
  pages: [generalPages],
  operations: {
    getPersonalPage,
    loadCompanyPage,
    loadCompanyPagePhoto,
    loadPagePhoto: loadPhoto,
    loadPersonalPagePhoto,
    loadPersonalPageUrl,
    loadTeamPage,
    loadTeamPagePhoto,
    removeEmojis,
    renewPages,
    showPagePhoto,
    updateCompanyName,
    updateTeamName,
  },
  actions: {
    ...tabTaps,
    cancelStory,
    changePagePhoto,
    copyPageLink,
    editPageLink,
    editStory,
    previewPage,
    saveStory,
    sharePage,
  },
} satisfies Room
