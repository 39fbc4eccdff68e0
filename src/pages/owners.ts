import { PL } from '../core/pl'

/** Whose fundraising page it is. */
export type Owner = 'personal' | 'team' | 'company'

/** How the ids of what belongs to a page's story and link name it. */
export const pageNames: Record<Owner, string> = {
  personal: 'my-page',
  team: 'team-page',
  company: 'company-page',
}

/** The ids of a story's box and of its editor's: one of them shows. */
export function storyBoxes(owner: Owner) {
  const name = owner === 'company' ? 'general-company-page' : pageNames[owner]
  return { story: `view-${name}-content`, editor: `edit-${name}-content` }
}

/** What coordinators do with their company's link is not counted. */
export function report(owner: Owner, label: string): void {
  if (owner !== 'company') PL.gaTrackEvent('mobile pages', owner, label)
}
