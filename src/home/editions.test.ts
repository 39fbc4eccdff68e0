import { delay, http } from 'msw'
import { afterEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { open, opens, signedIn, textIn } from '../../tests/open'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { isKylmarEdition, useEdition } from '../core/edition/editions'
import { resetEvent } from '../core/pl'

afterEach(() => {
  closeModal()
  useEdition('halden')
})

/** The cards that only some editions have, by edition. */
const ownCards: Record<string, string[]> = {
  halden: [],
  zevora: ['nextSteps'],
  kylop: ['mosaic', 'personalGraphic', 'runLeaderboards', 'sponsorScan', 'virtualWorld'],
  kylbra: ['mosaic', 'participantMap', 'runLeaderboards', 'sponsorPage', 'startFinishLine'],
  kylzo: ['runLeaderboards', 'sponsorScan'],
  zevelm: ['dailyChallenge', 'schoolLeaderboards', 'schoolProgramme'],
  zevund: ['heartChallenge', 'schoolProgramme'],
  nuveta: ['avatar'],
  nuvfr: ['luminary'],
  prynulo: ['garden'],
  sopril: ['weeklyChallenges'],
  gestal: ['checklist'],
  vog: [],
}
const cardsOfSome = [...new Set(Object.values(ownCards).flat())].sort()

test('home has the cards of the edition in use, even after another one', async () => {
  for (const edition of [...Object.keys(ownCards), 'halden']) {
    await open('my-account')
    resetEvent()
    signedIn()
    useEdition(edition)
    await open('home')
    const offered = cardsOfSome.filter((card) => isShown(`[data-card=${card}]`))
    expect.soft(offered, edition).toEqual(ownCards[edition])
    // The element around this button of the team's card shows only in Kylmar's editions.
    const hasTeamRequest = isShown(find('#request_donations_button')?.parentElement)
    expect.soft(hasTeamRequest, edition).toBe(isKylmarEdition())
  }
}, 60_000)

test.each([
  ['gestal', ['Fundraising Progress', 'My Achievements', 'My Checklist']],
  ['pavilu', ['Fundraising Progress', 'Steps Tracking', 'My Achievement Badges']],
  ['vog', ["Ana's Badges"]],
  ['halden', []],
])('in %s the parts of home have the headings %j', async (edition, headings) => {
  await open('my-account')
  signedIn()
  useEdition(edition)
  await open('home')
  const drawn = () => all('#home .place > .heading').map(({ textContent }) => textContent)
  await vi.waitFor(() => expect(drawn().filter(Boolean)).toEqual(headings))
})

test('home begins with the team’s progress in some editions, at later visits without waiting for the amounts', async () => {
  await open('my-account')
  signedIn()
  useEdition('kylop')
  await open('home')
  await vi.waitUntil(() => isShown('#team_progress_bar'))
  worker.use(http.get('*/myFundraising', () => delay('infinite')))
  await open('my-account')
  await open('home')
  expect(isShown('#team_progress_bar')).toBe(true)
})

test('a page of one edition never shows in another', async () => {
  useEdition('prynulo')
  await open('tellgrove')
  await open('my-account')
  useEdition('kylop')
  simulate.back()
  await opens('home')
  expect(textIn('#home')).not.toBe('')
  const ofOtherEditions = ['tellgrove', 'base-games', 'thank-you-gifts', 'standalone-kylzo']
  for (const page of ofOtherEditions) {
    location.hash = page
    await vi.waitUntil(() => location.hash === '#home')
    expect(isShown(`#${page}`), page).toBe(false)
  }
})
