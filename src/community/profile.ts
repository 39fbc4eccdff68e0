import { displayMsg } from '../core/dialogs/dialogs'
import { all, type Content, draw, drawEach, hide, html, nothing } from '../core/drawing'
import { type Page, whenNextPageIs } from '../core/pages'
import { loadSVGBadgeWithColor } from '../core/parts/badge-picture'
import { fixProtocol, picture } from '../core/parts/picture'
import { markSection } from '../core/parts/sections'
import { type ActionName, PL } from '../core/pl'
import { fetchOrTell } from '../core/server/fetch-or-tell'
import { address, type ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'
import { avatar } from './message'
import { startPrivateChat } from './new-chat'
import { isBlocked, isOwn } from './posts'
import type { CommunityProfile } from './state'
import { accessCommunity } from './status'
import { timeAgo } from './times'
import { viewEventTopic } from './topic'
import { whileViewed } from './views'

export const profilePage: Page = {
  id: 'community-profile',
  markup: `
    <header class="page-header">
      <button class="back" data-action="communityProfileBack"
        langLabel="community_profile_back_label"></button>
      <h1 langId="mobile_base_community_profile_title"></h1>
    </header>
    <div id="community_profile"></div>
    <div id="community_profile_badge_details" class="hidden"></div>`,
  beforeShow() {
    markSection('Community')
    drawProfile()
  },
  // An open challenge can have a film.
  beforeHide: () => PL.pauseLightBoxVideos(),
}

export async function viewCommunityProfile(user_id: string): Promise<void> {
  type Reply = ServerReply & { profile_enabled?: unknown; user: CommunityProfile }
  const isStillHere = whileViewed()
  const reply = await fetchOrTell<Reply>(address('getCommunityProfileDetails', { user_id }))
  if (!reply || !isStillHere()) return
  if (!reply.profile_enabled) {
    return displayMsg(
      text('community_profile_not_enabled'),
      text('community_profile_not_enabled_title'),
      text('close_text'),
    )
  }
  PL.community_profile_user = reply.user
  // Closes the challenge that may have been open at the last visit.
  hide('#community_profile_badge_details')
  accessCommunity('profile')
}

function drawProfile(): void {
  const profile = PL.community_profile_user
  if (!profile) return
  const { name = '', team_name, badges = [], challenges = [], recent = [] } = profile
  const named = { '<user_name>': name }
  const earned = challenges.filter((challenge) => challenge.earned === true)
  const section = (heading: Content, content: Content, isEmpty: boolean) =>
    isEmpty ? nothing : html`<section class="card"><h2>${heading}</h2>${content}</section>`
  draw(
    '#community_profile',
    html`
      <section class="card profile">
        ${avatar(profile)}
        <div><h2>${name}</h2>${team_name ? html`<p class="sub">${team_name}</p>` : nothing}</div>
      </section>
      ${
        isOwn(profile) || isBlocked(profile.id)
          ? nothing
          : html`<button id="community_profile_message_button" class="btn"
              data-action="sendMessageFromProfile">${text('community_profile_message_button', named)}</button>`
      }
      ${section(
        text('community_profile_page_achievements', named),
        html`<div class="badges thirds">${drawEach(badges, badge)}</div>`,
        badges.length === 0,
      )}
      ${section(
        text('community_profile_page_challenges'),
        html`<div class="badges thirds">${drawEach(earned, challenge)}</div>`,
        earned.length === 0,
      )}
      ${section(
        text('community_profile_page_recent_activity'),
        html`<ul class="entries">${drawEach(recent, (entry) => activity(name, entry))}</ul>`,
        recent.length === 0,
      )}`,
  )
  for (const place of all('#community_profile [data-picture]')) {
    loadSVGBadgeWithColor(place, fixProtocol(place.dataset.picture ?? ''), { isCommunity: true })
  }
}

type Badge = NonNullable<CommunityProfile['badges']>[number]
type Challenge = NonNullable<CommunityProfile['challenges']>[number]
type Activity = NonNullable<CommunityProfile['recent']>[number]

const badge = ({ badge_image_url, title, description }: Badge) => html`<div>
  <span>${
    badge_image_url.endsWith('.svg')
      ? html`<div role="img" aria-label=${title ?? ''} data-picture=${badge_image_url}></div>`
      : picture(badge_image_url, description)
  }</span>
  ${title ?? ''}
</div>`

const challenge = ({ id, image_url, title }: Challenge) => html`<button
  data-action="openProfileChallenge" data-args=${JSON.stringify([id])}>
  <span>${picture(image_url)}</span>${title ?? ''}
</button>`

function activity(name: string, entry: Activity): Content {
  const { type, activity_title = '', badge_id, message_id, channel } = entry
  const link = (action: ActionName, ...args: unknown[]) => html`<button class="quiet"
    data-action=${action} data-args=${JSON.stringify(args)}>${activity_title}</button>`
  const links: Record<string, () => Content> = {
    CHALLENGEBADGE: () =>
      openingOf(badge_id) ? link('openProfileChallenge', badge_id) : html`<b>${activity_title}</b>`,
    COMMUNITY: () => link('viewPostFromProfile', message_id, channel),
  }
  return html`<li>
    <div>${name} ${entry.activity} ${links[type ?? '']?.() ?? nothing}<small>${timeAgo(entry.date)}</small></div>
  </li>`
}

/** Returns the function that opens a challenge, by the state that it has for the participant. */
function openingOf(id?: string | number) {
  const { active, available, upcoming, data: joined } = PL.motion_badges_response ?? {}
  const openings = [
    [active, PL.showActiveBadgeDetails],
    [available, PL.showAvailableBadgeDetails],
    [upcoming, PL.showUpcomingBadgeDetails],
    // Joined challenges that aren't active any more are achieved.
    [joined, PL.showAchievedBadgeDetails],
  ] as const
  return openings.find(([list]) =>
    list?.some(({ badge_id }) => String(badge_id) === String(id)),
  )?.[1]
}

/** Opens a challenge in `#community_profile_badge_details`, which the room `badges` fills. */
export const openProfileChallenge = (id: string | number): void => openingOf(id)?.(id)

/** Opens a post in the forum of the participant's event or team. For posts of other forums a tap does nothing. */
export function viewPostFromProfile(id: string, channel: string): void {
  const canOpen = [PL.forums.event, PL.forums.team].some((forum) => forum?.channel.id === channel)
  if (!canOpen) return
  whenNextPageIs('base-community', () => viewEventTopic(id, channel))
  accessCommunity('base')
}

export function sendMessageFromProfile(): void {
  if (PL.community_profile_user) startPrivateChat(PL.community_profile_user)
}

export const communityProfileBack = (): Promise<void> =>
  accessCommunity(PL.showCommunityType === 'private' ? 'private' : 'base')
