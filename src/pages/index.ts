import { editPersonalPageURL, loadPersonalPageUrl, updatePersonalPageURL } from './page-links'
import { loadPersonalPagePhoto } from './personal-photo'
import { pagesState } from './state'

/** The fundraising pages of participants, teams and companies. */
export const pages = {
  state: pagesState,
  operations: { loadPersonalPagePhoto, loadPersonalPageUrl },
  actions: { editPersonalPageURL, updatePersonalPageURL },
}
