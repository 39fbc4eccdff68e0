import { account } from './account'
import { activity } from './activity'
import { ar } from './ar'
import { badges } from './badges'
import { campaign } from './campaign'
import { community } from './community'
import { core } from './core'
import { deposit } from './deposit'
import { entrance } from './entrance'
import { eventday } from './eventday'
import { fundraising } from './fundraising'
import { habits } from './habits'
import { home } from './home'
import { pages } from './pages'
import { photos } from './photos'
import { recording } from './recording'
import { sharing } from './sharing'
import { shell } from './shell'
import { teams } from './teams'

/** All texts in French, for Canadian participants. */
export const fr = {
  ...account,
  ...activity,
  ...ar,
  ...badges,
  ...campaign,
  ...community,
  ...core,
  ...deposit,
  ...entrance,
  ...eventday,
  ...fundraising,
  ...habits,
  ...home,
  ...pages,
  ...photos,
  ...recording,
  ...sharing,
  ...shell,
  ...teams,
}
