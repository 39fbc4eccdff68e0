import { type Content, draw, drawEach, find, hide, html, nothing, show } from '../core/drawing'
import type { IconName } from '../core/icon-names'
import type { Destination } from '../core/page-names'
import { currentPage, type Page, whenNextPageIs } from '../core/pages'
import { emptyNotice, failureNotice, loadingNotice, showInPlaceOfList } from '../core/parts/notice'
import { hasSection, markTopIcon } from '../core/parts/sections'
import { PL } from '../core/pl'
import { address, fetchReply, succeeded } from '../core/server/request'
import { localDate } from '../core/texts/dates'
import { keepSpacesUnbroken } from '../strings'
import { loadNotifications, type RecentActivityRecord, showUnread } from './bell'
import './recent-activity.css'
import markup from './recent-activity.html?raw'

export const recentActivity: Page = {
  id: 'recent-activity',
  markup,
  beforeShow() {
    markTopIcon('#topnavbarbell')
    PL.gaTrackEvent('mobile nav', 'top', 'notification bell')
    // The details of a challenge may still be open from the last visit.
    show('#recent-activity > *')
    hide('#mobile_recent_activity_badge_details')
    loadRecentActivity()
  },
  // The details of a challenge can have a video.
  beforeHide: () => PL.pauseLightBoxVideos(),
}

export async function loadRecentActivity(): Promise<void> {
  showInPlaceOfList(list, loadingNotice())
  const { reply, outcome } = await loadNotifications({ onlyLatest: 'notifications' })
  if (outcome === 'dropped') return
  if (!reply || !succeeded(reply)) return showInPlaceOfList(list, failureNotice(loadRecentActivity))
  showUnread(reply.total_not_viewed ?? 0)
  displayRecentActivity(reply.activity_records ?? [])
}

const list = '#mobile_recent_activity_records_div'

function displayRecentActivity(records: RecentActivityRecord[]): void {
  if (records.length === 0) {
    return draw(list, emptyNotice('bell', 'mobile_recent_activity_title_none'))
  }
  draw(list, html`<div class="rows">${drawEach(records, drawRow)}</div>`)
  if (currentPage() === recentActivity.id) markViewed()
}

async function markViewed(): Promise<void> {
  const url = address('updateRecentActivityViewed')
  const { outcome } = await fetchReply(url, { silent: true })
  if (outcome === 'success') showUnread(0)
}

function drawRow(record: RecentActivityRecord): Content {
  const { mark, icon, section, open } = kindOf(record)
  // A function, because the bottom bar may get its sections between the drawing and the tap.
  const leadsOn = () => !section || hasSection(section)
  const row = `mobile_recent_activity_records_row ${mark}`
  // In French no line may begin with a punctuation mark, such as "!".
  const content = html`<i class="icon-${icon}"></i>
    <span>
      <span class="mobile_recent_activity_records_text ${record.viewed === 0 ? 'bold_record' : ''}"
        >${keepSpacesUnbroken(record.activity)}</span
      >
      <small class="mobile_recent_activity_records_date">${localDate(record.date)}</small>
    </span>`

  const openRecord = () => {
    // The notification's text isn't reported, because it may contain a donor's name and amount.
    PL.gaTrackEvent('mobile nav', 'top', `notification ${mark}`)
    if (leadsOn()) open(record)
  }
  return html`<button class=${row} @click=${openRecord}>
    ${content}${leadsOn() ? html`<i class="icon-chevron-right"></i>` : nothing}
  </button>`
}

type Kind = {
  /** The class of the row, which is also the kind's name in analytics. */
  mark: string
  icon: IconName
  /** The section of the bottom bar that people need to open the notification. */
  section?: 'Team' | 'Community'
  open(record: RecentActivityRecord): void
}

const challenge: Kind = {
  mark: 'view_challenge',
  icon: 'trophy',
  open: ({ badge_id = '' }) => PL.openNotifiedChallenge(badge_id),
}

const conversation: Kind = {
  mark: 'view_community',
  icon: 'messages-square',
  section: 'Community',
  open: openConversation,
}

const team: Kind = {
  mark: 'view_team',
  icon: 'bell',
  section: 'Team',
  // "Team" in the bottom bar already leads to the right page: the school's for its coordinator.
  open: () => PL.changePage(find<HTMLAnchorElement>('.baseTeamLink')?.hash as Destination),
}

function kindOf({ type }: RecentActivityRecord): Kind {
  if (type === 'CHALLENGEBADGE') return challenge
  // Odd, but kept: all others lead to the team, even notifications of gifts to the participant.
  return type === 'COMMUNITY' ? conversation : team
}

/** Opens a forum post or a private chat; people who haven't accepted the community's terms see those first. */
function openConversation({ message_id = '', channel_id = '' }: RecentActivityRecord): void {
  const isForumPost = /event|team|company/.test(channel_id)
  const [page, section, view] = isForumPost
    ? (['base-community', 'base', 'viewEventTopic'] as const)
    : (['community-private', 'private', 'viewPrivateMessage'] as const)
  whenNextPageIs(page, () => PL[view](message_id, channel_id))
  PL.accessCommunity(section)
}
