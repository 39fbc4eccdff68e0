/*
 * Plays the roster of a school whose students bring in money offline. A generated list of students
 * is the shared state: searches filter it, and the posting calls change its entries in place or
 * append to it, so the next search shows the result. Money that is brought in counts twice, for
 * the student and, through `credit`, for the team of the registration.
 */
import { HttpResponse, http } from 'msw'
import type { StudentEntry, StudentPrize } from '../src/teams/school-roster'
import { badgeUrl } from './badge-pictures'
import { saturday } from './dates'
import type { DemoRoom } from './settings'
import { demo, perRegistration } from './state'

const firstNames = 'Ava Ben Chloe Dan Ella Finn Grace Hugo Isla Jack Kira Leo Maya Noah Olive Paul'
const lastNames = 'Adams Brown Clark Diaz Evans Foster Green Hill Irwin Jones Kelly Lopez Moore'
const grades = ['1st', '2nd', '3rd', '4th', '5th']
/**
 * There are as many teachers as grades and both are picked by `at % 5`, so each generated grade
 * has one teacher, and the students of the 5th have an empty one.
 */
const teachers = ['Ms Winter', 'Mr Okafor', 'Ms Lindqvist', 'Mr Haddad', '']

/** Returns a gift, whose status is 1 if it is earned, and 2 if the student has got it. */
const gift = (id: number, badgename: string, prize_status: number): StudentPrize => ({
  prize_id: id,
  prize_type: 'instant',
  prize_status,
  badgename,
  non_delivered_image_url: badgeUrl('gift', 'png'),
  delivered_image_url: badgeUrl('award', 'png'),
  prize_earned_datetime: `${saturday(-1)} 10:00:00`,
})

/** Four hundred students. Those who have raised something have also earned gifts. */
const students = perRegistration(() =>
  Array.from({ length: 400 }, (_, at): StudentEntry => {
    // With 16 first and 13 last names, the pairs repeat after 208 students: numbers 0 and 208 are
    // both Ava Adams. Tell students apart by id, not by name.
    const [first, last] = [firstNames.split(' '), lastNames.split(' ')]
    const grade = (at % 5) + 1
    // Every third student has raised nothing; the others have between 7.5 and 82.5. Number 5 has
    // 37.5 and so only the first gift, number 7 has 52.5 and also the mystery gift.
    const total = at % 3 === 0 ? 0 : (at % 12) * 7.5
    return {
      offline_user_esid: 90_000 + at,
      first_name: first[at % first.length],
      last_name: last[(at * 5) % last.length],
      teacher: teachers[at % teachers.length],
      grade_name: grades[at % 5],
      grade_code: String(grade),
      total_collected: total,
      email: at % 4 === 0 ? null : `family${at}@example.org`,
      prizes:
        total > 0
          ? [
              gift(101, 'Gift 1', (at % 2) + 1),
              ...(total > 40 ? [gift(102, 'Mystery Gift', 1)] : []),
            ]
          : [],
    }
  }),
)

const read = async (request: Request) => new URLSearchParams(await request.text())

/**
 * Keyed by the sign that the search form sends. An empty sign finds no function here, and `find`
 * then ignores the amount.
 */
const comparisons: Record<string, (one: number, other: number) => boolean> = {
  '<': (one, other) => one < other,
  '=': (one, other) => one === other,
  '>': (one, other) => one > other,
}

/**
 * A student must meet all criteria, but one that is missing or empty excludes nobody. Names and
 * teachers match on any part, in any case, whereas the grade must be equal. At first, ">" with 75
 * finds just the students with 82.5.
 */
function find(criteria: URLSearchParams): StudentEntry[] {
  const given = (name: string) => criteria.get(name) ?? ''
  const contains = (value: string | null | undefined, wanted: string) =>
    (value ?? '').toLowerCase().includes(wanted.toLowerCase())
  const compare = comparisons[given('equivalence_relation')]
  const status = given('instant_prize_status')
  return students().filter(
    (student) =>
      contains(student.last_name, given('last_name')) &&
      contains(student.teacher, given('teacher')) &&
      (!given('grade_code') || student.grade_code === given('grade_code')) &&
      (!compare || compare(Number(student.total_collected), Number(given('amount')))) &&
      (!status || student.prizes?.some(({ prize_status }) => String(prize_status) === status)),
  )
}

const challenge = (icon: string, text: string, goal_link = false) => ({
  image_url: badgeUrl(icon, 'png'),
  image_name: text,
  text,
  goal_link,
})

const platform = '*/mobiles/:edition'
const success = () => HttpResponse.json({ success: true })

export const school: DemoRoom = {
  links: { zevosk: { resources: 'https://charity.example/schools' } },
  replies: [
    http.post(`${platform}/offlineSearch`, async ({ request }) =>
      HttpResponse.json({
        data: find(await read(request)),
        coordinator_email: 'office@pineschool.example',
      }),
    ),
    http.post(`${platform}/updateGift`, async ({ request }) => {
      const values = await read(request)
      // This is the full list of delivered gifts, not a change to it: a gift that is left out goes
      // back to 1. Student 90001 starts with gift 101 delivered, and a post without ids takes that
      // back.
      const delivered = values.getAll('gift_ids[]')
      const student = students().find(
        ({ offline_user_esid }) => String(offline_user_esid) === values.get('user_esid'),
      )
      for (const prize of student?.prizes ?? []) {
        prize.prize_status = delivered.includes(String(prize.prize_id)) ? 2 : 1
      }
      return success()
    }),
    http.post(`${platform}/addOfflineParticipant`, async ({ request }) => {
      const form = await read(request)
      const [first_name, last_name] = [form.get('first_name'), form.get('last_name')]
      // The comparison is exact, including case. A known name returns before the list or the
      // team's total changes.
      const isKnown = students().some(
        (one) => one.first_name === first_name && one.last_name === last_name,
      )
      if (isKnown) return HttpResponse.json({ bn_message: 'Student already exists' })
      // Continues the generated ids, so the first added student gets 90400. This must be read
      // before the push, and stays unique only as long as students are never removed.
      const student_id = 90_000 + students().length
      // A missing or empty amount counts as 0, so a check of 12.50 without cash gives 12.5.
      const brought = Number(form.get('checks_total')) + Number(form.get('cash_total'))
      // Grade "2" is stored with the name "2nd"; a grade that is no number from 1 to 5, such as
      // "K", keeps its own text as name. Without prizes, the student never turns up in a search by
      // gift status.
      students().push({
        offline_user_esid: student_id,
        first_name,
        last_name,
        teacher: form.get('teacher'),
        grade_name: grades[Number(form.get('grade')) - 1] ?? form.get('grade'),
        grade_code: form.get('grade'),
        total_collected: brought,
        email: null,
        prizes: [],
      })
      credit(brought)
      return HttpResponse.json({ data: { student_id } })
    }),
    // Works out the gifts of a new student, who gets none in the demo.
    http.get(`${platform}/zevGetOfflineStudentPrizeStatus/`, success),
    http.post(`${platform}/addOfflineDonation`, async ({ request }) => {
      const form = await read(request)
      const student = students().find(
        ({ offline_user_esid }) => String(offline_user_esid) === form.get('student_id'),
      )
      const brought = Number(form.get('check_amount')) + Number(form.get('cash_amount'))
      // `Number` makes sure that this adds amounts and does not join texts.
      if (student) student.total_collected = Number(student.total_collected) + brought
      credit(brought)
      return success()
    }),
    http.get(`${platform}/getZEVSchoolOverview`, () =>
      HttpResponse.json({ students_registered: 214, total_emails: 1630, challenges: 97 }),
    ),
    http.get(`${platform}/getSchoolChallenges`, () =>
      HttpResponse.json({
        all_completed: false,
        badges: [
          challenge('flag', 'Set a goal today', true),
          challenge('users', '50 students'),
          challenge('send', '500 e-mails'),
          challenge('heart', '90 good deeds'),
        ],
      }),
    ),
    http.get(`${platform}/ZEVOnlineOrderingToolLink`, () =>
      HttpResponse.json('https://charity.example/order'),
    ),
  ],
}

/** Adds an amount that a student has brought to the total of the school. */
function credit(amount: number): void {
  // A registration without a team has no total to raise, so only the student's own amount changes.
  const { team } = demo.registration
  if (team) team.achieved += amount
}
