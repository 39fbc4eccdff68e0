import { displayMsg, tellProblem, tellSuccess } from '../core/dialogs/dialogs'
import { find } from '../core/drawing'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { hasSessionEnded } from '../core/server/expired-session'
import { showLoaderUntil } from '../core/server/loader'
import { saveChoice } from '../core/server/one-step'
import {
  address,
  type FormValues,
  fetchReply,
  hasFailed,
  isRefused,
  type ServerReply,
} from '../core/server/request'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { isChosen } from './schedule-channels'
import { list, tickedPosts } from './schedule-list'

/** A tap on Save; the next one may bring another choice. */
export function saveSchedule(): void {
  PL.gaTrackEvent('mobile send messages', 'schedule', 'save')
  setScheduledChoices()
}

/** Saves which posts are ticked and on which networks they go out; neither of both opts out. */
export async function setScheduledChoices(): Promise<void> {
  // Before the posts are there, nothing is ticked: that would wipe out the saved choice.
  if (!find(`${list} .rows`)) return
  const posts = tickedPosts()
  const networks = { twitter: isChosen('twitter'), linkedin: isChosen('linkedin') }
  PL.noMessagesAreSelected = posts.length === 0
  PL.noSocialChannelsAreSelected = !networks.twitter && !networks.linkedin
  PL.scheduledChoices = undefined
  if (PL.noMessagesAreSelected && !PL.noSocialChannelsAreSelected) {
    return askFor('mobile_scheduled_posts_select_message')
  }
  if (PL.noSocialChannelsAreSelected && !PL.noMessagesAreSelected) {
    return askFor('mobile_scheduled_posts_select_social')
  }
  const channels = {
    'scChannels[facebook_enabled]': 0,
    'scChannels[twitter_enabled]': Number(networks.twitter),
    'scChannels[linkedin_enabled]': Number(networks.linkedin),
  }
  await saveChoice('schedule', JSON.stringify([posts, channels]), (isLatest) =>
    showLoaderUntil(save(posts, channels, isLatest)),
  )
}

const askFor = (message: TextKey) => displayMsg(text(message), text('notice'), text('ok_text'))

async function save(posts: string[], networks: FormValues, isLatest: () => boolean): Promise<void> {
  const taken = await send('saveStreamScheduleUser', { scOptions: posts })
  if (!taken) return
  // Posts that were refused are not saved, whatever becomes of the networks.
  if (isRefused(taken)) return tellUnsaved(taken)
  const reply = await send('saveSocialChannels', networks)
  if (reply) setScheduledChoicesCb(reply, isLatest())
}

async function send(endpoint: string, data: FormValues): Promise<ServerReply | undefined> {
  const { reply, outcome } = await fetchReply(address(endpoint), { type: 'POST', data })
  if (hasFailed(outcome)) failureBox(setScheduledChoices)
  return outcome === 'success' ? Object(reply) : undefined
}

function tellUnsaved(reply: ServerReply): void {
  if (!hasSessionEnded(reply)) tellProblem('ss_save_failed')
}

function setScheduledChoicesCb(reply: ServerReply, isLatest: boolean): void {
  if (reply.success !== true) return tellUnsaved(reply)
  // A load that was under way may have brought the choice from before.
  PL.scheduledChoices = undefined
  if (!isLatest) return
  const hasOptedOut = PL.noMessagesAreSelected && PL.noSocialChannelsAreSelected
  tellSuccess(hasOptedOut ? 'mobile_scheduled_posts_opt_out' : 'fbSchedule_save_success')
}
