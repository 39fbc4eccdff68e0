import { PL } from '../core/pl'

/** The owner of a fundraising page. */
export type Owner = 'personal' | 'team' | 'company'

/** The part of ids that names the page. */
export const pageNames: Record<Owner, string> = {
  personal: 'my-page',
  team: 'team-page',
  company: 'company-page',
}

/** Returns the ids of the elements with a story and with its editor, of which one shows. */
export function storyIds(owner: Owner) {
  // A company's page has another name in these two ids than in all others.
  const name = owner === 'company' ? 'general-company-page' : pageNames[owner]
  return { story: `view-${name}-content`, editor: `edit-${name}-content` }
}

/** Reports an action on a participant's or team's page; analytics doesn't count those on a company's page. */
export function report(owner: Owner, label: string): void {
  if (owner !== 'company') PL.gaTrackEvent('mobile pages', owner, label)
}
