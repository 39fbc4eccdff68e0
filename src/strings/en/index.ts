import { account } from './account'
import { activity } from './activity'
import { ar } from './ar'
import { badges } from './badges'
import { campaign } from './campaign'
import { community } from './community'
import { deposit } from './deposit'
import { eventday } from './eventday'
import { firstTexts } from './first-texts'
import { fundraising } from './fundraising'
import { habits } from './habits'
import { home } from './home'
import { pages } from './pages'
import { photos } from './photos'
import { recording } from './recording'
import { sharing } from './sharing'
import { teams } from './teams'

/**
 * All texts in English, by the room that shows them; `firstTexts` has those of the login page, the bars and the
 * dialogs. Every language has the same keys.
 */
export const en = {
  ...firstTexts,
  ...account,
  ...activity,
  ...ar,
  ...badges,
  ...campaign,
  ...community,
  ...deposit,
  ...eventday,
  ...fundraising,
  ...habits,
  ...home,
  ...pages,
  ...photos,
  ...recording,
  ...sharing,
  ...teams,

  // Only the platform gives these two texts. The first replaces the preview of the personal page, the second the
  // document community-policy.html.
  index_personal_page_content: undefined as string | undefined,
  community_privacy_policy: undefined as string | undefined,
}
