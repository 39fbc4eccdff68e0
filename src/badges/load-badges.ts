import { appCfg } from '../core/config'
import { hasMissions, isEdition } from '../core/edition/editions'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { fetchReply, withValues } from '../core/server/request'
import { drawBadges } from './badge-grid'
import type { BadgeSummary } from './badge-summary'
import { offerNextStep } from './challenge-prompts'
import { drawFeaturedSponsor, sponsorPicture } from './featured-sponsor'
import { drawMissions } from './missions'
import { applySchoolRules } from './school-rules'
import { showOrHideBadges } from './tabs'
import { drawLastEarned } from './whats-next'

/** The flags of the two cards at the top of home that people can close. */
const closable = ['show_whats_next', 'show_featured_sponsor'] as const

/** Loads and shows the participant's badges. */
export async function getBadges(): Promise<void> {
  // In spite of its name, "NonPrize" is the call that returns missions.
  const endpoint = hasMissions() ? 'fulfilledBadgesNonPrize' : 'fulfilledBadges'
  // Built without `address`, because these endpoints don't take its parameter `dataAjax`.
  const url = withValues(`${appCfg.server_url}/${endpoint}`, { imageSize: 100 })
  const options = { silent: true, onlyLatest: 'badges' }
  const period = currentPeriod()
  const shown = closable.filter((flag) => PL[flag])
  const { outcome, reply } = await fetchReply<BadgeSummary>(url, options)
  if (outcome === 'dropped') return
  const closedMeanwhile = shown.filter((flag) => !PL[flag])
  // In school editions each reply also tells whether the participant is a coordinator.
  if (reply) applySchoolRules(reply)
  if (reply?.success === true) keepBadges(reply)
  // Drawing the badges has set these flags again, and the cards would return.
  for (const flag of closedMeanwhile) PL[flag] = false
  if (PL.show_featured_sponsor) await sponsorPicture(reply?.data)
  if (period.aborted) return
  // In this edition the card of recognitions also has the badge earned last, so it loads after that.
  if (isEdition('vog')) PL.getRecognitions()
  // Chooses the card at the top of home, where the check-in of volunteers comes before badges.
  PL.displayVolunteerCheckinLogic()
}

function keepBadges(summary: BadgeSummary): void {
  PL.responses.getBadges = summary
  if (hasMissions()) {
    drawMissions(summary)
    offerNextStep()
    return
  }
  const { data = {} } = summary
  PL.vog_badge_title = data.last_earned_title
  PL.vog_badge_image = data.last_earned_image_url
  // `available` has all badges of the event, including those that the participant has earned.
  PL.areBadgesAvailable = Boolean(data.available?.length)
  if (PL.areBadgesAvailable) {
    drawLastEarned(data)
    drawFeaturedSponsor(data)
    drawBadges(data)
  }
  showOrHideBadges()
}
