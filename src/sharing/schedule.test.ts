/*
 * Runs the scheduled-posts form in a browser, from loading the list to saving a choice, against a
 * platform whose answers are msw handlers. A test typically sets those answers first, because
 * opening the tab already loads them, then acts by taps and compares the drawn page with the
 * recorded requests. The record of requests, the page and the state in memory outlive a single
 * test, so the set-up before each one starts them afresh. Drawing and loading are asynchronous, so
 * a check without a wait before it claims that something holds at once.
 */
import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, signedIn, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { isUnfinished } from '../core/pages'
import { resetEvent } from '../core/pl'
import { getSelectedScheduledChoice, getSelectedScheduledChoiceCb } from './schedule'
import { saveSchedule } from './schedule-save'

const requests = recordRequests()
const list = '.schedule__list'
const tab = '#mobile_base_messages_selection_schedule'
const twitter = '#mobile_scheduled_posts_social_twitter'
const linkedin = '#mobile_scheduled_posts_social_linkedin'
/**
 * Looks at the last dialog only, because one dialog can open while another is still there.
 */
const dialogSays = (words: string) =>
  vi.waitUntil(() => textIn('.modal:last-of-type').includes(words))
/** The requests `saveStreamScheduleUser` and `saveSocialChannels`. */
const posted = () => requests.sent.filter(({ name }) => /saveS/.test(name))
/**
 * Gives the ids of the checkboxes, such as "scId3" for post 3, whereas a save sends their values,
 * here "3".
 */
const ticked = () => all(`${list} input:checked`).map(({ id }) => id)

/** A post as the platform lists it. The type "pingback" is posted at each new donation, "date" on a day. */
const post = (id: number, fields: object = {}, feed: object | null = { active: 1 }) => ({
  ScheduleChoice: { id, type: 'date', active: 1, checked: 0, caption: `Post ${id}`, ...fields },
  Feed: feed && { description: '', ...feed },
})

/** The platform's answer in place of the networks if none was ever saved. */
const noNetworks = 'null'

/** Makes the platform answer with these posts and networks. */
const platformHas = (
  data: object[],
  scChannels: unknown = { twitter_enabled: 1, linkedin_enabled: '0' },
) =>
  worker.use(
    http.get('*/getSelectedScheduledChoiceUserChannels', () =>
      HttpResponse.json({ data, scChannels, modified_time: '7' }),
    ),
    http.get('*/getScheduledChoiceModified', () => HttpResponse.json({ modified_time: '7' })),
  )

/**
 * Returns right after the tap, without waiting for the posts. Tests that need them wait for an
 * input in the list; others use this gap to check what shows before the answer.
 */
async function openSchedule(): Promise<void> {
  await open('base-messages')
  click(tab)
}

// Starts on another page, so that opening the schedule is a new visit of the messages page.
beforeEach(async () => {
  await open('my-account')
  resetEvent()
  signedIn({ TwitterConnected: true })
  // Comes last, so that requests recorded during the set-up don't count in `loads` or `posted`.
  requests.sent.length = 0
})
afterEach(closeModal)

test('new donations come first, ended posts are left out, and networks follow the saved choice', async () => {
  platformHas([
    post(1),
    post(2, { active: 0 }),
    post(3, { type: 'pingback', checked: 1 }),
    // A post without a text counts as ended.
    post(4, {}, null),
  ])
  await openSchedule()
  await appears(`${list} input`)
  // Of the four posts, 2 is dropped for its own flag and 4 for its missing feed. Post 3 is a
  // "pingback" and so moves ahead of post 1.
  expect(all(`${list} input`).map(({ id }) => id)).toEqual(['scId3', 'scId1'])
  expect(ticked()).toEqual(['scId3'])
  // LinkedIn's setting is the text "0", which JavaScript takes as true, so it has to be read as a
  // number to be off.
  expect([find(twitter)?.ariaPressed, find(linkedin)?.ariaPressed]).toEqual(['true', 'false'])

  // Without a post that is still ahead the tab is hidden, but not while people are on the page.
  await open('home')
  // Hands the list over directly, without a request. The empty text in `active` counts as over, so
  // no post is left, and the tab can be hidden because the messages page isn't open.
  getSelectedScheduledChoiceCb({ data: [post(1, { active: '' })] })
  expect(isShown(tab)).toBe(false)
})

/**
 * Counts only loads of the whole list. The smaller request that asks for the time of the last
 * change isn't included.
 */
const loads = () => requests.to('getSelectedScheduledChoiceUserChannels').length

// The posts quote the participant's goal and what they have raised.
test('unchanged amounts and choice need no new list; other amounts do, until it has loaded', async () => {
  platformHas([post(1)])
  let achieved: string | number = '100'
  worker.use(
    http.get('*/myGoalAndAchieved', () => HttpResponse.json({ data: { goal: 500, achieved } })),
  )
  await getSelectedScheduledChoice()
  // The platform sends amounts as texts or as numbers.
  achieved = 100
  await getSelectedScheduledChoice()
  expect(loads()).toBe(1)
  achieved = 125
  const fail = () => HttpResponse.error()
  // Fails just once, so the third call gets no list and the fourth does. The amounts are
  // remembered only with a list that has arrived, so the fourth call still compares 125 with 100
  // and loads again.
  worker.use(http.get('*/getSelectedScheduledChoiceUserChannels', fail, { once: true }))
  await getSelectedScheduledChoice()
  await getSelectedScheduledChoice()
  // One load at the start, none for the equal amounts, then the failed one and its repetition: 1 +
  // 0 + 1 + 1.
  expect(loads()).toBe(3)
})

test('a change of event while the posts are compared loads none for the former event', async () => {
  platformHas([post(1)])
  await getSelectedScheduledChoice()
  worker.use(
    http.get('*/getScheduledChoiceModified', () => {
      // Changes the event while its request is under way, the moment at which an answer for the
      // former event could still start another load.
      resetEvent()
      // Differs from the "7" in memory. With an unchanged event this time would make the app load
      // the list again, so the count of 1 below shows that the answer was dropped.
      return HttpResponse.json({ modified_time: '8' })
    }),
  )
  await getSelectedScheduledChoice()
  expect(loads()).toBe(1)
})

test('loading the posts again keeps an unsaved choice; reopening the tab shows the saved one', async () => {
  platformHas([post(1), post(2)])
  await openSchedule()
  await appears(`${list} input`)
  click('#scId2')
  await getSelectedScheduledChoice()
  // The list was handled again, but a changed form with posts in it isn't redrawn, so the tick
  // survives.
  expect([ticked(), isUnfinished()]).toEqual([['scId2'], true])
  click('#mobile_base_messages_selection_fundraise')
  click(tab)
  // Nothing is awaited after the tap, so the former tick has to be gone before the new answer
  // arrives.
  expect([ticked(), isUnfinished()]).toEqual([[], false])
})

test.each([
  ['opening the tab again', () => click(tab)],
  ['a return to the app', simulate.resume],
])('%s unticks the posts that were switched off elsewhere', async (_, comeBack) => {
  platformHas([post(1, { checked: 1 }), post(2)])
  await openSchedule()
  await vi.waitUntil(() => ticked().length === 1)
  // The new time doesn't match the "7" in memory, so the app asks for the whole list, where post 1
  // is no longer checked.
  const now = { data: [post(1), post(2)], modified_time: 'later' }
  worker.use(
    http.get('*/getScheduledChoiceModified', () => HttpResponse.json(now)),
    http.get('*/getSelectedScheduledChoiceUserChannels', () => HttpResponse.json(now)),
  )
  comeBack()
  // Reopening the tab first replaces the list by a loading notice, which has no ticks either.
  // Waiting for an input, too, makes sure that the new posts are meant.
  await vi.waitUntil(() => ticked().length === 0 && find(`${list} input`))
})

test('a return to the app keeps the posts visible, unless the latest can’t be loaded', async () => {
  platformHas([post(1, { checked: 1 })])
  await openSchedule()
  await appears(`${list} input`)
  // Waits for the requests of the page and its tab.
  await getSelectedScheduledChoice()
  // The amounts are requested first, so this failure ends the load. The app then removes the posts
  // and tries once more, which fails the same way and leaves the notice with its button.
  worker.use(http.get('*/myGoalAndAchieved', () => HttpResponse.error()))
  simulate.resume()
  expect(ticked()).toEqual(['scId1'])
  await appears(`${list} .empty button`)
})

test('the former posts can’t be saved if the latest are refused', async () => {
  platformHas([post(1, { checked: 1 })])
  await openSchedule()
  await appears(`${list} input`)
  const refuse = () => HttpResponse.json({ success: false })
  // Refuses both requests. A refusal has no `modified_time`, so it can't pass for an unchanged
  // list, and the list itself is refused as well.
  worker.use(
    http.get('*/getScheduledChoiceModified', refuse),
    http.get('*/getSelectedScheduledChoiceUserChannels', refuse),
  )
  await open('my-account')
  await openSchedule()
  await appears(`${list} .btn`)
  expect(ticked()).toEqual([])
})

test('a network that was switched on but not saved is off again, even if none was ever saved', async () => {
  platformHas([post(1)], noNetworks)
  await openSchedule()
  await appears(`${list} input`)
  click(twitter)
  await appears(`${twitter}[aria-pressed=true]`)
  click('#mobile_base_messages_selection_fundraise')
  click(tab)
  // The platform's answer has no setting for Twitter, so it's the zeros drawn at each visit of the
  // tab that switch it off.
  expect(find(twitter)?.ariaPressed).toBe('false')
})

test('SAVE sends nothing before the posts have loaded, and a failed load shows a message', async () => {
  worker.use(http.get('*/myGoalAndAchieved', () => HttpResponse.error()))
  await openSchedule()
  await appears(`${list} .empty button`)
  // Calls the save directly and waits for it to end. The failure notice has no rows, so the save
  // returns before it reads any choice; otherwise it would send an opt-out.
  await saveSchedule()
  expect(posted()).toEqual([])

  // Removes the failing handler and any others added by `use`, so the posts have to be set again.
  worker.resetHandlers()
  platformHas([post(1)])
  click(`${list} .empty button`)
  await appears(`${list} input`)
})

/**
 * One row of the table below. Without `selects` neither posts nor networks are chosen, which means
 * opting out; `sends` counts the save requests, including a refused one.
 */
type Saving = {
  selects?: 'posts' | 'networks' | 'both'
  refuses?: 'saveStreamScheduleUser' | 'saveSocialChannels'
  expiredToken?: true
  says: string
  sends: number
}

// A choice of only posts or only networks is turned down before any request. A refusal of the
// posts stops after one request, because the networks are sent only once the posts are taken.
test.each<Saving>([
  { selects: 'posts', says: 'A social channel needs to be selected.', sends: 0 },
  { selects: 'networks', says: 'A scheduled message needs to be selected.', sends: 0 },
  { says: 'You have opted out of all', sends: 2 },
  { selects: 'both', says: 'You have successfully saved', sends: 2 },
  { selects: 'both', refuses: 'saveStreamScheduleUser', says: 'We are unable to save', sends: 1 },
  { selects: 'both', refuses: 'saveSocialChannels', says: 'We are unable to save', sends: 2 },
  {
    selects: 'both',
    refuses: 'saveStreamScheduleUser',
    expiredToken: true,
    says: 'Your session has been expired',
    sends: 1,
  },
])('SAVE with %o', async ({ selects, refuses, expiredToken, says, sends }) => {
  // Gives 1 or 0 as the platform does: "both" yields 1 for posts and networks, "posts" yields 1
  // and 0, and a missing choice 0 and 0. The choice thus comes from the loaded answer, not from
  // taps.
  const has = (part: Saving['selects']) => Number(selects === part || selects === 'both')
  platformHas([post(1), post(2, { checked: has('posts') })], {
    twitter_enabled: has('networks'),
    linkedin_enabled: 0,
  })
  // JSON leaves out `expiredToken` where it is undefined, so the other rows get a plain refusal.
  const refusal = { success: false, expiredToken }
  if (refuses) worker.use(http.post(`*/${refuses}`, () => HttpResponse.json(refusal)))
  await openSchedule()
  await appears(`${list} input`)
  // A double tap sends the choice once.
  click('#mobile_scheduled_posts_save')
  click('#mobile_scheduled_posts_save')
  await dialogSays(says)
  expect(posted()).toHaveLength(sends)
  if (sends < 2) return
  // The order matters: posts first, then networks. An opt-out still sends both requests, the first
  // with an empty form.
  expect(posted().map(({ form }) => form)).toEqual([
    selects ? { 'scOptions[]': '2' } : {},
    {
      // The app offers no scheduled posts on Facebook.
      'scChannels[facebook_enabled]': '0',
      'scChannels[twitter_enabled]': String(has('networks')),
      'scChannels[linkedin_enabled]': '0',
    },
  ])
})

test('a save that fails halfway can be repeated', async () => {
  platformHas([post(1, { checked: 1 })])
  // The posts are taken before this request fails, and it fails only once, so the retry can
  // succeed.
  worker.use(http.post('*/saveSocialChannels', () => HttpResponse.error(), { once: true }))
  await openSchedule()
  await appears(`${list} input`)
  click('#mobile_scheduled_posts_save')
  await dialogSays('Retry')
  click('.modal .btn')
  await dialogSays('You have successfully saved')
})

test('refused choices stay until they are saved, even if people have left the tab', async () => {
  platformHas([post(1), post(2, { checked: 1 })])
  const refusal = () => HttpResponse.json({ success: false })
  worker.use(http.post('*/saveSocialChannels', refusal, { once: true }))
  await openSchedule()
  await appears(`${list} input`)
  click('#scId1')
  click('#mobile_scheduled_posts_save')
  click('#mobile_base_messages_selection_fundraise')
  await dialogSays('We are unable to save')
  closeModal()
  click(tab)
  // The form has `data-remembered`, so no question comes before the page closes.
  click('.baseHomeLink')
  await opens('home')
  await openSchedule()
  // Checked without a wait: the refused choice, with post 1 ticked by hand, must still be in the
  // form and not be loaded anew.
  expect(ticked()).toEqual(['scId1', 'scId2'])
  click('#mobile_scheduled_posts_save')
  await dialogSays('You have successfully saved')
  // Both posts are sent; of several values with one name `form` has the last.
  expect(posted().at(-2)?.form).toEqual({ 'scOptions[]': '2' })
  closeModal()
  // After the save the tab shows what the platform answers: here still the first list.
  click(tab)
  await vi.waitUntil(() => ticked().join() === 'scId2')
})

test('a network is switched on once the platform may post there, and off at once', async () => {
  // Undoes the connection made in the set-up, so that the tap has to ask for permission.
  appCfg.TwitterConnected = false
  // The handler reads this variable at each request, so setting it to true later changes the next
  // answer.
  let authorized = false
  worker.use(
    http.get('*/twitterAuthorized', () => HttpResponse.json({ authorized })),
    http.get('*/twitterAuthorizationUrl', () => HttpResponse.json({ url: 'https://a.example' })),
  )
  platformHas([post(1)], noNetworks)
  await openSchedule()
  await appears(`${list} input`)
  click(twitter)
  await appears('.in-app-browser button')
  click('.in-app-browser button')
  // The platform is asked before Twitter's page opens, and again after people have closed it.
  await vi.waitUntil(() => requests.to('twitterAuthorized').length === 2)
  await vi.waitUntil(() => find(twitter)?.ariaBusy === null)
  expect(find(twitter)?.ariaPressed).toBe('false')

  authorized = true
  click(twitter)
  await appears(`${twitter}[aria-pressed=true]`)
  // The switch shows as on before its action has ended, and a tap while it is busy might not
  // count.
  await vi.waitUntil(() => find(twitter)?.ariaBusy === null)
  click(twitter)
  expect(find(twitter)?.ariaPressed).toBe('false')
})

test.each([
  ['twitterAuthorized', twitter],
  ['linkedin', linkedin],
])('after a change of event %s is asked again for permission to post', async (call, control) => {
  // Connects both networks for the former event. The second sign-in names no connection, so a tap
  // that switched a network on without a request would rely on the former event's permission.
  signedIn({ TwitterConnected: true, LinkedInConnected: true })
  resetEvent()
  signedIn()
  // With this refusal the network's own page, which asks people for the permission, doesn't open.
  worker.use(http.get(`*/${call}`, () => HttpResponse.json({ expiredToken: true })))
  platformHas([post(1)], noNetworks)
  await openSchedule()
  await appears(`${list} input`)
  click(control)
  await vi.waitUntil(() => requests.to(call).length > 0)
  await vi.waitUntil(() => find(control)?.ariaBusy === null)
  expect(find(control)?.ariaPressed).toBe('false')
})

test('all posts are selected, then none', async () => {
  platformHas([post(1), post(2)])
  await openSchedule()
  await appears(`${list} input`)
  const control = '#mobile_scheduled_posts_select_all'
  click(control)
  await vi.waitUntil(() => textIn(control) === 'Deselect All')
  expect(ticked()).toHaveLength(2)
  // The label changes while the first tap is still being handled, so the second one waits until
  // the control is free.
  await vi.waitUntil(() => find(control)?.ariaBusy === null)
  click(control)
  expect([ticked(), textIn(control)]).toEqual([[], 'Select All'])
})
