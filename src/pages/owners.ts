import { PL } from '../core/pl'

/** The owner of a fundraising page. */
export type Owner = 'personal' | 'team' | 'company'

/** The part of ids that names the page. */
export const pageNames: Record<Owner, string> = {
  personal: 'my-page',
  team: 'team-page',
  company: 'company-page',
}

/** The ids of the elements with a story and with its editor, of which one shows. */
export function storyIds(owner: Owner) {
  const name = owner === 'company' ? 'general-company-page' : pageNames[owner]
  return { story: `view-${name}-content`, editor: `edit-${name}-content` }
}

/**
 * Reports an action on a page, except on a company's. Opening and cancelling the editor of a story are reported
 * for companies, too, so `story-editing.ts` calls `gaTrackEvent` for them.
 */
export function report(owner: Owner, label: string): void {
  if (owner !== 'company') PL.gaTrackEvent('mobile pages', owner, label)
}
