import { appCfg } from '../core/config'
import { type Content, draw, drawEach, hide, html, nothing, show } from '../core/drawing'
import { emptyNotice, failureNotice, loadingNotice, showInPlaceOfList } from '../core/parts/notice'
import {
  channelOrder,
  type ShareChannel,
  shareChannels,
  shareRow,
} from '../core/parts/share-buttons'
import { PL } from '../core/pl'
import { address, fetchReply, type ServerReply } from '../core/server/request'
import { b64encode } from '../core/texts/base64'
import { colon } from '../core/texts/text'
import { loadEmailText } from './email'

/** A message that participants can send; its texts have a name for each channel. */
type MessageFeed = {
  type: number | string
  display_name: string
  facebook?: { header?: string | null } | null
} & Partial<Record<`${ShareChannel}_feed_name`, string | null>>

type MessageList = ServerReply & { feeds?: Record<string, MessageFeed> }

type List = { place: string; context: 'fundraise' | 'recruit' }
const fundraising: List = { place: '.send_message_page', context: 'fundraise' }
const recruiting: List = { place: '.recruit_message_page', context: 'recruit' }

/** Loads the messages that the participant may send; after a failure the next visit loads them again. */
export async function getDonationFeeds(): Promise<void> {
  // Despite its name, this tells whether the messages are loaded or loading.
  PL.donationsPagePreloaded = true
  showInPlaceOfLists(loadingNotice())
  // The participant's record tells whether they are on a team or its captain, on which the messages depend.
  const record = await PL.participantKnown()
  if (record === 'dropped') return
  const { reply, outcome } = await fetchReply<MessageList>(address('getSendMessagesList'))
  if (outcome === 'dropped') return
  PL.donationsPagePreloaded = Boolean(reply?.feeds) && record === 'success'
  if (reply?.feeds) return drawMessages(reply.feeds)
  showInPlaceOfLists(failureNotice(getDonationFeeds))
}

function showInPlaceOfLists(notice: Content): void {
  for (const { place } of [fundraising, recruiting]) showInPlaceOfList(place, notice)
}

function drawMessages(feeds: Record<string, MessageFeed>): void {
  drawList(fundraising, feeds)
  const recruits = drawList(recruiting, feeds)
  const tab = '#mobile_base_messages_selection_recruit'
  // The bar isn't hidden with the tab, because it may have other tabs.
  if (recruits) show(`${tab}, #base_messages_selection_table`)
  else hide(tab)
}

/** Draws the messages of one list; returns whether it has any. */
function drawList(list: List, feeds: Record<string, MessageFeed>): boolean {
  const offered = Object.entries(feeds).filter(([, message]) => listOf(message) === list)
  // `PL.feeds` keeps the loaded texts of a message by its encoded name.
  const rows = drawEach(offered, ([name, message]) => drawMessage(b64encode(name), message, list))
  draw(
    list.place,
    rows.length > 0
      ? html`<div class="rows">${rows}</div>`
      : emptyNotice('send', 'mobile_send_messages_none'),
  )
  return rows.length > 0
}

/** The list of a message: type 0 is for everybody, 1 for members of a team, 2 for captains who recruit. */
function listOf({ type }: MessageFeed): List | undefined {
  const hasTeam = Boolean(appCfg.team_esid) && appCfg.team_esid !== '-1'
  if (Number(type) === 0 || (Number(type) === 1 && hasTeam)) return fundraising
  return Number(type) === 2 && appCfg.team_captain ? recruiting : undefined
}

/** Whether e-mail is offered; assumed until the participant's channels are loaded. */
const sendsEmail = () =>
  channelOrder().includes('email') && Number(PL.currentSocialChannels?.email ?? 1) === 1

function drawMessage(key: string, message: MessageFeed, { context }: List): Content {
  const { display_name, facebook } = message
  const textNames = Object.fromEntries(
    shareChannels.map((channel) => [channel, message[`${channel}_feed_name`]]),
  )
  // E-mails are loaded in advance, so that the phone's composer opens at once.
  if (textNames.email && sendsEmail()) loadEmailText(key, textNames.email)
  // The heading is for all channels, though the platform sends it in the record for Facebook.
  const header = facebook?.header ? html`<small>${facebook.header}${colon()}</small>` : nothing
  return shareRow(html`<span>${header}${display_name}</span>`, {
    feeds: textNames,
    hash: key,
    about: display_name,
    context,
    report: (channel) => ['mobile send messages', channel, `${context}-${display_name}`],
  })
}
