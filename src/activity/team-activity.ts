/*
 * Fetches the activity of a team and draws it: the totals, then a row for each member with a
 * figure, badges and buttons. `getMotionTeam` requests the data and hands it to `drawTeam`, which
 * builds the rows through `memberRow`. The cheer buttons come from `cheering`, which gets
 * `getMotionTeam` as its way to reload the list. The markup in `teamActivity` has to be on the
 * page before anything is drawn, since the drawing finds its elements by ids that start with
 * `ids`.
 */
import { activityCategory } from '../core/analytics'
import { appCfg } from '../core/config'
import { type Content, draw, drawEach, html, nothing, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { cheering, isSelf, type Teammate } from '../core/parts/cheer'
import { PL } from '../core/pl'
import { address, dropOlderAnswers, fetchReply } from '../core/server/request'
import { fullName } from '../core/texts/full-name'
import { labelFor, text } from '../core/texts/text'
import { type ActivityMetric, figureWithUnit } from './figures'
import { drawTotals, groupTotals, offerRetryIfEmpty } from './group-totals'

type Member = Teammate & {
  activity: number
  badge_details?: { image_url: string; image_alt_text: string }[]
}

type TeamActivity = {
  team_name?: string | null
  total_team_activity?: number
  total_activity_metric: ActivityMetric
  total_team_members: number
  team_member_list?: Member[]
}

/**
 * Starts both the element ids and the text keys, so a change here has to be matched by the texts.
 */
const ids = 'mobile_get_active_team_activity'

export const teamActivity = `
  <section class="card hero">
    ${groupTotals(ids)}
    <button id="${ids}_community_button" class="btn light hidden" data-action="chatWithTeam">
      <i class="icon-messages-square"></i><span langId="${ids}_community_button"></span></button>
  </section>
  <section class="card">
    <h2 id="${ids}_team_member_stats_title"></h2>
    <p class="sub" langId="${ids}_team_member_stats_description"></p>
    <ul id="${ids}_team_member_stats" class="entries long"></ul>
  </section>`

/**
 * Names the request and also its group for `onlyLatest`; `cheer` drops older answers by the same
 * name.
 */
const endpoint = 'getMotionTeam'

export async function getMotionTeam(): Promise<void> {
  const options = { silent: true, onlyLatest: endpoint }
  const { outcome, reply } = await fetchReply<TeamActivity>(address(endpoint), options)
  // Compared with undefined because a total of 0 is valid and has to be drawn. Without a total,
  // the page keeps what it showed before.
  if (reply?.total_team_activity !== undefined) drawTeam(reply, reply.total_team_activity)
  if (outcome !== 'dropped') offerRetryIfEmpty(ids, 'team_member_stats', getMotionTeam)
}

function drawTeam(team: TeamActivity, total: number): void {
  const { team_name, total_activity_metric: metric } = team
  drawTotals(ids, total, team.total_team_members, metric)
  showIf(PL.community_enabled, `#${ids}_community_button`)
  // A team name that is null, missing or empty gives the title without a name.
  draw(
    `#${ids}_team_member_stats_title`,
    team_name
      ? text(`${ids}_team_member_stats_title_team_name`, { '<TeamName>': team_name })
      : text(`${ids}_team_member_stats_title`),
  )
  const members = team.team_member_list ?? []
  draw(
    `#${ids}_team_member_stats`,
    drawEach(members, (member) => memberRow(member, metric)),
  )
}

function memberRow(member: Member, metric: ActivityMetric): Content {
  // People get no chat button in their own row. This counts only where `hasButtons` is true, as
  // the row otherwise leaves out the whole group of buttons.
  const canChat = PL.community_enabled && !isSelf(member)
  const label = `${ids}_team_member_stats_community_text` as const
  const chat = html`<button class="react" data-action="chatWithMember"
    aria-label=${labelFor(fullName(member), label)}
  ><i class="icon-messages-square"></i>${text(label)}</button>`
  return html`<li data-row=${member.user_esid}>
    <div>
      ${fullName(member)}
      <small>${figureWithUnit(member.activity, metric)}</small>
      ${badges(member)}
    </div>
    ${hasButtons() ? html`<div class="teammate-actions">${canChat ? chat : nothing}${cheerButton(member)}</div>` : nothing}
  </li>`
}

/** Whether rows have buttons to chat and cheer. In "zevelm", for schools, captains are teachers and get none. */
const hasButtons = (): boolean => (isEdition('zevelm') ? !appCfg.team_captain : PL.isOnTeam)

/**
 * The filter has to run before the cut to three: of five badges whose first and third are
 * inactive, the second, fourth and fifth show. Cutting first would leave only the second.
 */
function badges({ badge_details = [] }: Member): Content {
  // Badges that aren't earned yet have an "inactive" picture.
  const shown = badge_details
    .filter(({ image_url }) => image_url && !image_url.includes('inactive'))
    .slice(0, 3)
  // Also reached when a member has badges but none of them is earned.
  if (shown.length === 0) {
    return html`<small>${text(`${ids}_team_member_badges_placeholder`)}</small>`
  }
  return html`<div class="stamps">
      ${shown.map(
        ({ image_url, image_alt_text }) =>
          html`<span><img src=${image_url} alt=${image_alt_text ?? ''} width="18" height="18" /></span>`,
      )}
    </div>
    <small>${text(`${ids}_team_member_badges_subtitle`)}</small>`
}

/**
 * `memberRow` uses `cheerButton` although it is declared only here; that works because rows are
 * drawn after the module has loaded.
 */
const { cheerButton, sendCheer } = cheering({
  list: `#${ids}_team_member_stats`,
  action: 'cheer',
  words: `${ids}_team_member_stats_cheer_text`,
  reload: getMotionTeam,
})

/** Sends a cheer to a teammate, or takes it back. */
export async function cheer(member: Teammate): Promise<void> {
  PL.gaTrackEvent(activityCategory, 'team activity', 'cheers')
  // Awaited so that answers requested while the cheer was under way are dropped too.
  await sendCheer(member)
  // A list that was requested before would show the former number of cheers.
  dropOlderAnswers(endpoint)
}

export function chatWithTeam(): void {
  PL.gaTrackEvent(activityCategory, 'team activity', 'chat with team')
  PL.accessCommunity('base')
}

/** Opens the community. Odd, but kept: its posts show, and not a chat with this teammate. */
export const chatWithMember = (): unknown => PL.accessCommunity('base')
