/*
 * Plays the back end of two kinds of challenges: a daily one that the participant picks from a
 * fixed set, and weekly lists of good deeds. Both keep their state through `perRegistration`, and
 * the handlers change it in place, so later replies show what was picked or completed. The daily
 * handlers all answer with the full state.
 */
import { HttpResponse, http } from 'msw'
import type { CustomChallengeWeek } from '../src/habits/state'
import type { DemoRoom } from './settings'
import { perRegistration } from './state'

const challenges = {
  '1': 'Eat five fruits and vegetables',
  '2': 'Move for an hour',
  '3': 'Drink water only',
}

/**
 * `current` is a key of `challenges`, as text; null stands for no choice.
 */
const student = perRegistration(() => ({
  completed: 4,
  completedToday: false,
  current: '1' as string | null,
}))

const numberIn = (request: Request) => new URL(request.url).searchParams.get('challenge_number')
const state = () => HttpResponse.json({ success: true, challenges, student_data: student() })

/**
 * Without a `challenge_number` in the address, `current` becomes null.
 */
const choose = ({ request }: { request: Request }) => {
  student().current = numberIn(request)
  return state()
}

const deeds = [
  ['Say hello to somebody new', 'At the bus stop, at school, at work.'],
  ['Write a thank-you note', 'On paper, if you can.'],
  ['Leave a place cleaner', 'One bag of litter is enough.'],
  ['Call somebody who lives alone', 'And let them talk.'],
]
/**
 * Picked by a deed's place in the week, so there must be at least as many colours as deeds.
 */
const colors = ['#c2185b', '#0b6b52', '#6a3ea1', '#b85c00']
const currentWeek = 3
const lastWeek = 5

const weeks = perRegistration(() =>
  Array.from({ length: lastWeek }, (_, at): CustomChallengeWeek => {
    // Week 1 gets 3 deeds, week 2 gets 4 and week 3 gets 2. Ids are the week times ten plus the
    // place, such as 31 for the second deed of week 3, and stay unique while a week has at most
    // ten.
    const week = at + 1
    // Each week has two to four of the deeds.
    const count = 2 + (week % 3)
    // With week 3 as the current one, weeks 1 and 2 start as earned, week 3 is open, and weeks 4
    // and 5 can't be clicked yet.
    return {
      week,
      previous_week: Number(week > 1),
      next_week: Number(week < lastWeek),
      challenge_list: deeds.slice(0, count).map(([header, content], place) => ({
        id: week * 10 + place,
        header,
        content,
        earned: Number(week < currentWeek),
        clickable: Number(week <= currentWeek),
        additional_resources:
          place === 1 ? '<a href="https://charity.example/cards">Cards to print</a>' : '',
        ga_tag: header.toLowerCase(),
        ga_category: 'kindness',
        color: colors[place],
      })),
    }
  }),
)

/** The replies for the daily and weekly challenges. */
export const habits: DemoRoom = {
  replies: [
    http.get('*/mobiles/:edition/getZEVDailyChallenges', state),
    // One edition sends the choice by GET, the other by POST.
    http.get('*/mobiles/:edition/updateZEVDailyChallenge', choose),
    http.post('*/mobiles/:edition/updateZEVDailyChallenge', choose),
    http.get('*/mobiles/:edition/updateZEVDailyChallengeCompleted', () => {
      // The count has to be raised before the flag is set; a repeated request then leaves it at 5.
      if (!student().completedToday) student().completed++
      student().completedToday = true
      return state()
    }),
    http.get('*/mobiles/:edition/getCustomChallengesList', ({ request }) => {
      const week = Number(new URL(request.url).searchParams.get('week') ?? currentWeek)
      return HttpResponse.json(weeks()[week - 1])
    }),
    http.post('*/mobiles/:edition/completeCustomChallenge', ({ request }) => {
      const asked = new URL(request.url).searchParams
      // Searches all weeks, since the request names the deed by its id alone.
      const challenge = weeks()
        .flatMap(({ challenge_list }) => challenge_list)
        .find(({ id }) => String(id) === asked.get('challenge_id'))
      if (challenge) challenge.earned = Number(asked.get('completed') === 'true')
      return HttpResponse.json({ success: true })
    }),
  ],
}
