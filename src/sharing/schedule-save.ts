import { displayMsg } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { address, dropOlderAnswers, type FormValues, succeeded } from '../core/server/request'
import { type Answer, save, tellAbout, toPlatform } from '../core/server/save'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { isChosen } from './schedule-channels'
import { hasPosts, tickedPosts } from './schedule-list'

/** Saves the ticked posts and networks; with none of either, people opt out. */
export async function saveSchedule(): Promise<void> {
  PL.gaTrackEvent('mobile send messages', 'schedule', 'save')
  // Until the posts have loaded, saving would opt people out.
  if (!hasPosts()) return
  // Whatever comes of this save, the next visit loads the choice anew.
  PL.scheduledChoices = undefined
  const posts = tickedPosts()
  const [twitter, linkedin] = [isChosen('twitter'), isChosen('linkedin')]
  const hasNetwork = twitter || linkedin
  if (posts.length === 0 && hasNetwork) return askFor('mobile_scheduled_posts_select_message')
  if (posts.length > 0 && !hasNetwork) return askFor('mobile_scheduled_posts_select_social')

  const name = plain('mobile_scheduled_posts_social_title')
  const networks = {
    // Always off, because the app offers no scheduled posts on Facebook.
    'scChannels[facebook_enabled]': 0,
    'scChannels[twitter_enabled]': Number(twitter),
    'scChannels[linkedin_enabled]': Number(linkedin),
  }
  const { isTaken } = await save({
    name,
    from: '.schedule__form',
    send: () => send(posts, networks),
    explain: () => text('ss_save_failed'),
    button: 'close_text',
  })
  if (!isTaken) return
  // A request sent before the save may have brought the former choice meanwhile, or still bring it.
  dropOlderAnswers('schedule')
  PL.scheduledChoices = undefined
  const success = hasNetwork ? 'fbSchedule_save_success' : 'mobile_scheduled_posts_opt_out'
  tellAbout(name, text(success), { title: 'success_text', button: 'close_text' })
}

const askFor = (message: TextKey) => displayMsg(text(message), text('notice'), text('ok_text'))

/** Sends the posts and, if the platform has taken those, the networks. */
async function send(posts: string[], networks: FormValues): Promise<Answer> {
  const sendPosts = toPlatform(address('saveStreamScheduleUser'), { data: { scOptions: posts } })
  const saved = await sendPosts()
  if (saved.outcome !== 'taken') return saved
  // The platform confirms the networks by `success`, but may answer the posts without it.
  const sendNetworks = toPlatform(address('saveSocialChannels'), {
    data: networks,
    isTaken: succeeded,
  })
  return sendNetworks()
}
