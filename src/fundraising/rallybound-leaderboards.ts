/*
 * Fills a card on home with two boards, the top participants and the top teams of an event. Both
 * lists come in one reply, and `drawSide` draws them one after the other with the same code. The
 * card starts hidden and is shown only once a successful reply has been drawn.
 */
import { hide, show, showIf } from '../core/drawing'
import { drawBoard, rankCell, readAmount } from '../core/parts/board-table'
import { type Card, PL } from '../core/pl'
import { address, fetchReply, type ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'

type RallyboundLeaderboardRow = {
  rank: number | string
  participant?: string
  team?: string
  amount?: string
}

type Reply = ServerReply<{
  topFundraisers?: RallyboundLeaderboardRow[] | null
  topTeams?: RallyboundLeaderboardRow[] | null
}>

/**
 * Also the name of the field in a row that holds the name to show, and a part of the ids and text
 * keys, so these must change together.
 */
type Side = 'participant' | 'team'

const section = '#home .leaderboards_rallybound'

const markupOf = (side: Side) => `
  <div id="leaderboards_rallybound_${side}">
    <h2 id="leaderboards_rallybound_${side}_header"
      langId="mobile_home_leaderboards_rallybound_${side}_table_header"></h2>
    <table id="leaderboards_rallybound_${side}_table" class="rank"></table>
    <p id="leaderboards_rallybound_${side}_none_message" class="sub"
      langId="mobile_home_leaderboards_rallybound_${side}_none_message"></p>
  </div>`

/** The card with the leaderboards of events whose back end is Rallybound. */
export const rallyboundLeaderboards: Card = {
  markup: `
    <section class="card leaderboards_rallybound hidden">
      ${markupOf('participant')}${markupOf('team')}
    </section>`,
  prepare() {
    return PL.rallybound_leaderboard ? getLeaderboardsRallybound() : hide(section)
  },
}

async function getLeaderboardsRallybound(): Promise<void> {
  const { reply } = await fetchReply<Reply>(address('getLeaderboardsRallybound'), { silent: true })
  // A request without a reply ends here too, since its status is undefined.
  if (reply?.status !== 'success') return hide(section)
  const { topFundraisers, topTeams } = reply.data ?? {}
  drawSide('participant', topFundraisers)
  // Empty boards have the same message, so an empty one of teams shows only below one with participants.
  const showsTeams = topTeams?.length || topFundraisers?.length
  drawSide('team', showsTeams ? topTeams : undefined)
  show(section)
}

/**
 * A missing list hides the whole block, an empty one shows the message without the table, and one
 * with rows shows the table without the message.
 */
function drawSide(side: Side, rows: RallyboundLeaderboardRow[] | null | undefined): void {
  const block = `#leaderboards_rallybound_${side}`
  showIf(Boolean(rows), block)
  showIf(rows?.length === 0, `${block}_none_message`)
  showIf(Boolean(rows?.length), `${block}_table`)
  // `as const` keeps the exact key instead of a plain string, so the compiler can check the keys
  // built from it.
  const column = `mobile_home_leaderboards_rallybound_${side}_table` as const
  drawBoard(
    `${block}_table`,
    ['', text(`${column}_h2`), text(`${column}_h3`)],
    (rows ?? []).map((row) => [rankCell(row.rank), row[side] ?? '', withCents(row.amount)]),
  )
}

/** "$1,234.50" in all languages, as Rallybound does. */
function withCents(amount: string | undefined): string {
  // Both limits are needed: the minimum turns 1234.5 into "1,234.50", and without the maximum a
  // third decimal could show.
  const cents = { minimumFractionDigits: 2, maximumFractionDigits: 2 }
  return `$${readAmount(amount).toLocaleString('en-US', cents)}`
}
