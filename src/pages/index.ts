import { editPersonalPageURL, loadPersonalPageUrl, savePageLink } from './page-links'
import { loadPersonalPagePhoto } from './personal-photo'
import { pagesState } from './state'

export const pages = {
  state: pagesState,
  operations: { loadPersonalPagePhoto, loadPersonalPageUrl },
  actions: { editPersonalPageURL, savePageLink },
}
