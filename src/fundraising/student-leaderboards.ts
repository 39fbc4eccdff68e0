import { type Content, hide, html, show } from '../core/drawing'
import { drawBoard } from '../core/parts/board-table'
import { type Card, PL } from '../core/pl'
import { address, fetchReply, type ServerReply } from '../core/server/request'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'

export type StudentLeaderboardRow = {
  first_name?: string | null
  last_name?: string | null
  total_points?: number | string | null
}

type Reply = ServerReply & { leaders?: { data: StudentLeaderboardRow[] } }

const card = '#home .leaderboards'

/** The card with the students who have the most points, at the participant's school and nationwide. */
export const studentLeaderboards: Card = {
  markup: `
    <section class="card leaderboards hidden">
      <h2 id="home_student_header" langId="mobile_home_leaderboards_student"></h2>
      <table id="student_table_your_school" class="rank"></table>
      <table id="student_table_nationwide" class="rank"></table>
    </section>`,
  editions: ['zevelm'],
  prepare() {
    return PL.display_zev_leaderboards ? getLeaderboards() : hide(card)
  },
}

async function getLeaderboards(): Promise<void> {
  const [school, nationwide] = await Promise.all([
    loadLeaders('getSchoolLeaderBoard'),
    loadLeaders('getNationwideLeaderBoard'),
  ])
  // Both lists stay in `PL` for scripts in an app's `custom` folder.
  if (school) {
    PL.schoolLeaderBoard = school
    drawStudents('#student_table_your_school', 'mobile_home_leaderboards_student_points', school)
  }
  // The card shows only with the nationwide board; that of the school may be missing.
  if (!nationwide) return hide(card)
  PL.nationWideLeaderBoard = nationwide
  const heading = 'mobile_home_leaderboards_student_points_nation'
  drawStudents('#student_table_nationwide', heading, nationwide, '.')
  show(card)
}

async function loadLeaders(endpoint: string): Promise<StudentLeaderboardRow[] | undefined> {
  const { reply } = await fetchReply<Reply>(address(endpoint), { silent: true })
  return reply?.status === 'success' ? reply.leaders?.data : undefined
}

/**
 * Draws five rows; the styles hide empty ones. Odd, but kept: only nationwide a full stop follows the initial,
 * "Noah G."
 */
function drawStudents(
  table: string,
  heading: TextKey,
  students: StudentLeaderboardRow[],
  afterInitial = '',
): void {
  const rows = Array.from({ length: 5 }, (_, at) => {
    const { first_name, last_name, total_points } = students[at] ?? {}
    const name = first_name ? `${first_name} ${last_name?.[0] ?? ''}${afterInitial}` : ''
    return [name, total_points || '']
  })
  drawBoard(table, [withHeart(plain(heading)), ''], rows)
}

/** Replaces "(blueheart)" by an icon: the platform's own texts for the headings can contain it. */
function withHeart(heading: string): Content {
  const [, before, after] = heading.match(/^(.*?)\(blueheart\)(.*)$/s) ?? []
  return after === undefined ? heading : html`${before}<i class="icon-heart"></i>${after}`
}
